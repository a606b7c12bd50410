namespace QProject;

/// <summary>A window of the map whose content can change while a dialog or another window is above it.</summary>
public interface IRefreshable
{
    /// <summary>Updates the window from the record, and selects the battle again for which it was opened.</summary>
    void RefreshContents();
}
