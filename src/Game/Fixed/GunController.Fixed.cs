using Morvane.Engine;

namespace QProject;

public sealed partial class GunController
{
    /// <summary>The status at the last call of <see cref="IsChangeHandStatus"/>.</summary>
    [Runtime] public TwoHandStatus curHandStatus = TwoHandStatus.Idle;

    const float FIELDOFVIEW_D = 10;

    /// <summary>These three methods repeat a clip as soon as the current one has ended, to hold a pose.</summary>
    public void PlayHandSetLastHit(string clip) => HoldAfterOthers(handAnimation, clip);

    public void PlayGunSetLastHit(string clip) => HoldAfterOthers(gunAnimation, clip);

    public void PlayCamSetLastHit(string clip) => HoldAfterOthers(camAnimation, clip);

    void HoldAfterOthers(ClipPlayer? player, string clip)
    {
        if (player.OrNull()?[clip] is not { } state)
            return;
        state.Wrap = WrapMode.Loop;
        Start(player!, state, GetFade(state, ShortFade), afterOthers: true);
    }

    /// <summary>Shows a shot without firing a bullet.</summary>
    public void SimulateFire()
    {
        Game.player.OrNull()?.cameraAnim.OrNull()?.PlayCamAnim(CameraAnim.PosCamAnim.demoShot);
        PlayFireEffect(gunLoader?.FlashEffect ?? "");
        BattleScreen?.SimulateFireDoneEvent();
    }

    /// <summary>Returns true once after each change.</summary>
    public bool IsChangeHandStatus()
    {
        bool isChanged = curHandStatus != handStatus;
        curHandStatus = handStatus;
        return isChanged;
    }

    /// <summary>Gun clips end on their own.</summary>
    public void EndGunAnimationEvt(int animIdx) { }

    /// <summary>Called when the battle has ended.</summary>
    public void UnLoad()
    {
        var gun = gunModelChild;
        ReleaseModels();
        gun.OrNull()?.Destroy();
        gunLoader = null;
        gunLoaderdic.Clear();
    }

    /// <summary>Reduces the field of view by one step, down to the minimum.</summary>
    public void ZoomCamera()
    {
        if (!isZoomCam || PlayerCamera is not { } eye)
            return;
        eye.FieldOfView -= FIELDOFVIEW_D;
        if (eye.FieldOfView >= minFieldOfView)
            return;
        eye.FieldOfView = minFieldOfView;
        isZoomCam = false;
    }

    /// <summary>Lowers the sensitivity when the view is zoomed in, but less in the long street.</summary>
    public void UpdateSensitivity()
    {
        float factor = 1 + 13 * SliderValue;
        if (Game.IsChinaTownMap())
            factor -= factor is > 6 and <= 12 ? 7 : factor is > 4 and <= 6 ? 3 : 0;
        sensitivity = Game.GetSensitivity() / (factor > 4 ? factor : 1);
    }
}
