namespace QProject;

/// <summary>
/// Debug messages of the developers, one colour per developer. The methods are empty,
/// because the published game writes none of them.
/// </summary>
public static partial class CDebug
{
    public static void Log(object? message, string prefix = "") { }
}
