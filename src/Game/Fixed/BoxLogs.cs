using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A developer tool: a button that shows the log, the latest entry first.</summary>
public sealed class BoxLogs : Component
{
    [Runtime] public bool isShowLogBoard;
    [Runtime] public string strConsoleLogs = "";

    /// <summary>The Y value is the number of lines above the first visible one.</summary>
    [Runtime] public Vector2 scrollPosition;

    public void HandleLog(string logString, string stackTrace, LogType type)
    {
        if (type != LogType.Warning)
            ManualPushLog($"--> {logString}( {stackTrace} )");
    }

    public void ManualPushLog(string log) => strConsoleLogs = $"{log}\n{strConsoleLogs}";

    protected override void OnFrame()
    {
        var screen = Device.ScreenSize;
        var button = new Box(screen.X - 250, 5, 250, 100);
        if (DeveloperGui.Button(button, $"{(isShowLogBoard ? "Disable" : "Enable")} logs "))
            isShowLogBoard = !isShowLogBoard;
        DeveloperGui.Label(button with { Y = button.Bottom, Height = 30 }, ">>" + Game.oneSignalId);
        if (!isShowLogBoard)
            return;
        int first = (int)scrollPosition.Y;
        DeveloperGui.Log(new Box(0, 0, screen.X / 2, screen.Y - 30), strConsoleLogs.Split('\n'), ref first);
        scrollPosition.Y = first;
    }

    /// <summary>Saves a log in the folder of saves and settings.</summary>
    public static void SaveLogs(string logs, string filename)
    {
        Directory.CreateDirectory(Device.Folder);
        File.WriteAllText(Path.Combine(Device.Folder, filename), logs);
    }
}
