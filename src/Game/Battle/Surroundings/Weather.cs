using Morvane.Engine;

namespace QProject;

/// <summary>Moves rain and ash along with the camera, because they only fall where the player looks.</summary>
public sealed class Weather : Component
{
    protected override void OnLateFrame()
    {
        if (Camera.Main.OrNull()?.Transform is not { } camera)
            return;
        Transform.Position = camera.Position;
        Transform.EulerAngles = camera.EulerAngles with { X = 0, Z = 0 };
    }
}
