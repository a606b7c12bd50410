using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class PlayerController
{
    public const string ObjectName = "Player";

    /// <summary>Whether the switch between three directions turns left next, from the middle.</summary>
    [Runtime] public bool isRotateLeft = true;

    public bool IsFireEnvirSpAbReady() => IsReady(spAbFireEnvir);

    public void UseFireEnvirSpAb() => UseSpAb(spAbFireEnvir);

    public void UseFireSpAb(Vector3 pos) => UseSpAb(spAbFire, pos);

    public void SetFogEffect(float fogDensity)
    {
        if (mainCamera != null)
            mainCamera.Atmosphere = (BattlePlace.Current?.Atmosphere ?? Atmosphere.Studio) with { FogColour = Vector3.One, FogDensity = fogDensity };
    }

    public void UnsetFogEffect()
    {
        if (mainCamera != null)
            mainCamera.Atmosphere = null;
    }

    public static IEnumerator<Wait> RotateObject(Transform thisTransform, Quaternion startRot, Quaternion endRot, float time) =>
        Animate(time, fraction => thisTransform.Rotation = Quaternion.Slerp(startRot, endRot, fraction));

    public static IEnumerator<Wait> MoveObject(Transform thisTransform, Vector3 startPos, Vector3 endPos, float time) =>
        Animate(time, fraction => thisTransform.Position = Vector3.Lerp(startPos, endPos, fraction));

    public static IEnumerator<Wait> MoveAndRotateObject(
        Transform thisTransform, Vector3 startPos, Vector3 endPos, Quaternion startRot, Quaternion endRot, float time) =>
        Animate(time, fraction => thisTransform.SetPose(Vector3.Lerp(startPos, endPos, fraction), Quaternion.Slerp(startRot, endRot, fraction)));

    public void UnLoad()
    {
        canBeRotated = false;
        gun.OrNull()?.UnLoad();
    }

    public void SimulateFire() => gun.OrNull()?.SimulateFire();

    public SceneObject GetViewMainPlayer() => SceneObject;
}
