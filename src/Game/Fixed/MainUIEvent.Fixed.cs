using Morvane.Engine;

namespace QProject;

public sealed partial class MainUIEvent
{
    /// <summary>Degrees around the middle direction that count as the middle.</summary>
    const float Middle = 2.5f;

    public void SwitchBtnFor2Dir(SwitchDirectionConfig directions) => SwitchBtnFor2Dir(directions.L, directions.M, directions.R);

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

    /// <summary>The next direction with the clock.</summary>
    public int GetIndexForRightRotate(float current) => Math.Max(0, Array.FindIndex(config360Angle, angle => angle > (int)current % 360));

    /// <summary>Before a talk or a picture: nothing counts.</summary>
    public void RelaxGame()
    {
        tweenerScale?.Complete();
        missionProgress.OrNull()?.SceneObject.SetActive(false);
        boss.OrNull()?.SetActive(false);
    }

    /// <summary>A shot to be seen, without a bullet.</summary>
    public void SimulateFireBtnOnClick() => Player?.SimulateFire();

    /// <summary>A shot that is only shown hits nothing.</summary>
    public void SimulateFireDoneEvent() { }

    public void StopNormalBulletTrail() => ParticleEffects.instance?.effBulletTrail.OrNull()?.GetComponent<Eff_BulletTrail>()?.StopBulletTrail();

    /// <summary>For those who have the scope on a button.</summary>
    [Message]
    public void BtnZoom() => Gun?.SniperZoom();
}
