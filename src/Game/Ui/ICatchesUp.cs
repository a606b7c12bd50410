namespace QProject;

/// <summary>A window of the map that shows what can change above it, in a dialog or in the windows that cover it.</summary>
public interface ICatchesUp
{
    /// <summary>Reads the record again, and takes back the battle for which the window was opened.</summary>
    void CatchUp();
}
