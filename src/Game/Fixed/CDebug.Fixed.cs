namespace QProject;

public static partial class CDebug
{
    public static void LogWarning(object? message) { }

    public static void LogError(string message) { }

    public static void LogR(string message, string prefix = "") { }

    public static void LogY(string message, string prefix = "") { }

    public static void LogG(string message, string prefix = "") { }

    public static void LogC(string message, string prefix = "") { }

    public static void LogM(string message, string prefix = "") { }

    public static void LogL(string message, string prefix = "") { }

    public static void LogW(string message, string prefix = "") { }

    public static void LogB(string message, string prefix = "") { }

    public static void LogO(string message, string prefix = "") { }

    public static void MLog(string message, string prefix = "") { }
}
