namespace QProject;

/// <summary>The game's bridge to its publisher. No service is attached: what is sent ends here.</summary>
public static partial class MyTools
{
    /// <summary>Sends an event every time.</summary>
    public static void CommLog(string s, string? num) { }

    /// <summary>Sends an event the first time only.</summary>
    public static void CheckLog(string s, string? num) { }
}
