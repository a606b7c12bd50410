namespace QProject;

public sealed partial class CameraAnim
{
    /// <summary>Whatever the player's switch says.</summary>
    public void SimulatePlayCamAnim() => PlayFromStart(DemoShot);
}
