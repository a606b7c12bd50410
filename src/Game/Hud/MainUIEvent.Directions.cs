using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The button that turns the player between the directions from which zombies come.
public sealed partial class MainUIEvent
{
    /// <summary>Minimum angle to the next direction in degrees, in places with four directions.</summary>
    const int MinAngle = 15;

    public SceneObject? obSwitchDir;

    /// <summary>The directions in degrees, in places that are open on all sides.</summary>
    readonly int[] config360Angle = [0, 106, 180, 235];

    static float Yaw => Player?.Transform.LocalEulerAngles.Y is { } yaw ? (yaw % 360 + 360) % 360 : 0;

    static void TurnTo(float yaw) => Player?.SetPlayerRotation(Angles.ToRotation(new Vector3(0, yaw, 0)));

    public void SwitchBtnOnClick()
    {
        if (Game.curSceneID == SceneID.RailRoad && Game.GetPlayerPosition() is not { IsOpenAllAround: false })
            SwitchBtnFor360MapV2();
        else if (Game.GetPlayerPosition() is { } playerPosition)
            SwitchBtnFor2Dir(playerPosition);
    }

    public void SwitchBtnFor2Dir(ConfigPlayerPositionRecord playerPosition) =>
        SwitchBtnFor2Dir(playerPosition.SwitchL, playerPosition.SwitchM, playerPosition.SwitchR);

    /// <summary>
    /// Turns to the other side of the centre, or to the left from the exact centre, where a battle begins. The angles of the
    /// sides may exceed a full turn, so the difference from the centre is compared.
    /// </summary>
    static void SwitchBtnFor2Dir(float left, float center, float right)
    {
        TurnTo(MathF.IEEERemainder(Yaw - center, 360) >= 0 ? left : right);
    }

    public void SwitchBtnFor360MapV2() => TurnTo(config360Angle[GetIndexForLeftRotate(Yaw)]);

    /// <summary>Returns the index of the next direction anticlockwise.</summary>
    public int GetIndexForLeftRotate(float current)
    {
        int limit = (int)current - MinAngle;
        if (limit <= 0)
            limit += 360;
        int last = Array.FindLastIndex(config360Angle, angle => angle < limit);
        return Math.Max(0, last);
    }
}
