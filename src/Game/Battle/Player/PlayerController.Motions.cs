using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>For scenes: fog before the player's eyes, and motions that a routine can wait for.</summary>
public sealed partial class PlayerController
{
    public void SetFogEffect(float fogDensity)
    {
        if (mainCamera != null)
            mainCamera.Air = (BattlePlace.Current?.Air ?? Air.Studio) with { FogColour = Vector3.One, FogDensity = fogDensity };
    }

    public void UnsetFogEffect()
    {
        if (mainCamera != null)
            mainCamera.Air = null;
    }

    public static IEnumerator<Wait> RotateObject(Transform thisTransform, Quaternion startRot, Quaternion endRot, float time) =>
        Follow(time, share => thisTransform.Rotation = Quaternion.Slerp(startRot, endRot, share));

    public static IEnumerator<Wait> MoveObject(Transform thisTransform, Vector3 startPos, Vector3 endPos, float time) =>
        Follow(time, share => thisTransform.Position = Vector3.Lerp(startPos, endPos, share));

    public static IEnumerator<Wait> MoveAndRotateObject(
        Transform thisTransform, Vector3 startPos, Vector3 endPos, Quaternion startRot, Quaternion endRot, float time) =>
        Follow(time, share => thisTransform.SetPose(Vector3.Lerp(startPos, endPos, share), Quaternion.Slerp(startRot, endRot, share)));

    static IEnumerator<Wait> Follow(float time, Action<float> show)
    {
        for (float share = 0; share < 1;)
        {
            share += Clock.Delta / time;
            show(Math.Min(share, 1));
            yield return Wait.Frame;
        }
    }
}
