using Morvane.Engine;

namespace QProject;

/// <summary>
/// For developers: a small window with two switches for testing failed payments. Nothing in the game reads them yet.
/// </summary>
public sealed class HudController : Component
{
    [Runtime] public bool render;
    public Box startRect = new(20, 540, 150, 100);

    [Runtime] public string sFailedRequestPayload = "", sFailedVerify = "";
    [Runtime] public bool isFailedRequestPayload, isFailedVerify;

    protected override void OnFrame()
    {
        if (!render || !Game.isUseCheat)
            return;
        startRect = DeveloperGui.Window("", startRect);
        if (DrawSwitch("Payload", 20, sFailedRequestPayload))
            sFailedRequestPayload = (isFailedRequestPayload = !isFailedRequestPayload) ? "X" : "";
        if (DrawSwitch("Verify", 50, sFailedVerify))
            sFailedVerify = (isFailedVerify = !isFailedVerify) ? "X" : "";
    }

    bool DrawSwitch(string name, float top, string caption)
    {
        DeveloperGui.Label(new Box(startRect.X + 10, startRect.Y + top, startRect.Width - 50, 30), name);
        return DeveloperGui.Button(new Box(startRect.X + startRect.Width - 35, startRect.Y + top, 25, 25), caption);
    }
}
