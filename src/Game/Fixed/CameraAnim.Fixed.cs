namespace QProject;

public sealed partial class CameraAnim
{
    /// <summary>Ignores the player's setting for camera animations.</summary>
    public void SimulatePlayCamAnim() => PlayFromStart(DemoShot);
}
