using Morvane.Engine;

namespace QProject;

public sealed partial class GunController
{
    /// <summary>What <see cref="IsChangeHandStatus"/> has told last.</summary>
    [Runtime] public TwoHandStatus curHandStatus = TwoHandStatus.Idle;

    const float FIELDOFVIEW_D = 10;

    /// <summary>These three hold a pose as soon as what plays now has ended.</summary>
    public void PlayHandSetLastHit(string clip) => HoldAfterOthers(handAnimation, clip);

    public void PlayGunSetLastHit(string clip) => HoldAfterOthers(gunAnimation, clip);

    public void PlayCamSetLastHit(string clip) => HoldAfterOthers(camAnimation, clip);

    void HoldAfterOthers(ClipPlayer? player, string clip)
    {
        if (player.OrNull()?[clip] is not { } state)
            return;
        state.Wrap = WrapMode.Loop;
        Start(player!, state, FadeTo(state, ShortFade), afterOthers: true);
    }

    /// <summary>A shot to be seen, without a bullet.</summary>
    public void SimulateFire()
    {
        Game.player.OrNull()?.cameraAnim.OrNull()?.PlayCamAnim(CameraAnim.PosCamAnim.demoShot);
        PlayFireEffect(gunLoader?.FlashEffect ?? "");
        BattleScreen?.SimulateFireDoneEvent();
    }

    /// <summary>True once after each change.</summary>
    public bool IsChangeHandStatus()
    {
        bool isChanged = curHandStatus != handStatus;
        curHandStatus = handStatus;
        return isChanged;
    }

    /// <summary>Clips of guns end on their own.</summary>
    public void EndGunAnimationEvt(int animIdx) { }

    /// <summary>The battle is over.</summary>
    public void UnLoad()
    {
        var gun = gunModelChild;
        LetGo();
        gun.OrNull()?.Destroy();
        gunLoader = null;
        gunLoaderdic.Clear();
    }

    /// <summary>Narrows the view by a step, down to the narrowest.</summary>
    public void ZoomCamera()
    {
        if (!isZoomCam || Eye is not { } eye)
            return;
        eye.FieldOfView -= FIELDOFVIEW_D;
        if (eye.FieldOfView >= minFieldOfView)
            return;
        eye.FieldOfView = minFieldOfView;
        isZoomCam = false;
    }

    /// <summary>What is seen larger turns more slowly; less so in the long street.</summary>
    public void UpdateSensitivity()
    {
        float factor = 1 + 13 * SliderValue;
        if (Game.IsChinaTownMap())
            factor -= factor is > 6 and <= 12 ? 7 : factor is > 4 and <= 6 ? 3 : 0;
        sensitivity = Game.GetSensitivity() / (factor > 4 ? factor : 1);
    }
}
