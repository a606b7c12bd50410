using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The button that turns the player between the directions from which zombies come.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Degrees that the next direction is away at least, where there are four.</summary>
    const int LeastTurn = 15;

    /// <summary>Degrees around the middle direction that count as the middle.</summary>
    const float Middle = 2.5f;

    public SceneObject? obSwitchDir;

    /// <summary>The directions of a place that is open all around.</summary>
    readonly int[] config360Angle = [0, 106, 180, 235];

    static float Yaw => Player?.Transform.LocalEulerAngles.Y is { } yaw ? (yaw % 360 + 360) % 360 : 0;

    static void TurnTo(float yaw) => Player?.SetPlayerRotation(Angles.ToRotation(new Vector3(0, yaw, 0)));

    public void SwitchBtnOnClick()
    {
        if (Game.curSceneID == SceneID.RailRoad)
            SwitchBtnFor360MapV2();
        else if (Stand is { } stand)
            SwitchBtnFor2Dir(stand);
    }

    public void SwitchBtnFor2Dir(ConfigPlayerPositionRecord stand) => SwitchBtnFor2Dir(stand.SwitchL, stand.SwitchM, stand.SwitchR);

    public void SwitchBtnFor2Dir(SwitchDirectionConfig directions) => SwitchBtnFor2Dir(directions.L, directions.M, directions.R);

    /// <summary>
    /// To the other side of the middle, and to the left out of the very middle, where a battle begins. Sides may lie beyond a full
    /// turn, so it is the way from the middle that counts.
    /// </summary>
    static void SwitchBtnFor2Dir(float left, float middle, float right)
    {
        TurnTo(MathF.IEEERemainder(Yaw - middle, 360) >= 0 ? left : right);
    }

    /// <summary>From the middle to a side, from there back, and then to the other side.</summary>
    public void SwitchBtnFor3Dir(SwitchDirectionConfig directions)
    {
        if (Player is not { } player)
            return;
        float aside = MathF.IEEERemainder(Yaw - directions.M, 360);
        float half = MathF.Abs(MathF.IEEERemainder((aside > 0 ? directions.R : directions.L) - directions.M, 360)) / 2;
        if (MathF.Abs(aside) <= Middle)
        {
            TurnTo(player.isRotateLeft ? directions.L : directions.R);
        }
        else if (MathF.Abs(aside) < half)
        {
            TurnTo(aside > 0 ? directions.R : directions.L);
        }
        else
        {
            TurnTo(directions.M);
            player.isRotateLeft = aside > 0;
        }
    }

    /// <summary>Where it is enough to look to the front and to the back.</summary>
    public void SwitchBtnFor360Map() => TurnTo(MathF.Cos(Yaw * Angles.ToRadians) > 0 ? 180 : 0);

    public void SwitchBtnFor360MapV2() => TurnTo(config360Angle[GetIndexForLeftRotate(Yaw)]);

    /// <summary>The next direction against the clock.</summary>
    public int GetIndexForLeftRotate(float current)
    {
        int limit = (int)current - LeastTurn;
        if (limit <= 0)
            limit += 360;
        int last = Array.FindLastIndex(config360Angle, angle => angle < limit);
        return Math.Max(0, last);
    }

    /// <summary>The next direction with the clock.</summary>
    public int GetIndexForRightRotate(float current) => Math.Max(0, Array.FindIndex(config360Angle, angle => angle > (int)current % 360));
}
