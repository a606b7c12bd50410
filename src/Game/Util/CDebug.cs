namespace QProject;

/// <summary>Notes of the game's own developers, a colour for each of them. The game that players get says none of them.</summary>
public static partial class CDebug
{
    public static void Log(object? message, string prefix = "") { }
}
