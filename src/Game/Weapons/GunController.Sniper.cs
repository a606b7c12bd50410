using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The scope, and what a sniper does between shots: the bolt is worked after each, and a scope that was up goes up again.
/// </summary>
public sealed partial class GunController
{
    /// <summary>What a sniper's hands are doing, and the moment when each of it is over.</summary>
    public enum STATESNIPER
    {
        none = 0, shoot = 1, endShoot = 2, idle = 3, endIdle = 4, load = 5, endLoad = 6, reLoad = 7, endReLoad = 8, zoomIn = 9,
        endZoomIn = 10, zoomOut = 11, endZoomOut = 12,
    }

    /// <summary>Seconds that the player sees where the shot went before the scope goes down.</summary>
    public const float ZOOMSHOOT_WAIT_TIME = 0.6f;

    const float minFieldOfView = 3, WidestScope = 45, ButtonZoom = 0.8f, Strongest = 8;

    /// <summary>Surfaces nearer than this are cut away. Hands and gun have an eye of their own, which sees them nearer.</summary>
    const float NearHands = 0.05f, NearScope = 0.3f;

    /// <summary>The hands as they are seen: hidden behind the scope.</summary>
    public Figure? handMesh;

    /// <summary>Draws hands and gun over the battle.</summary>
    public Camera? handsEye;

    /// <summary>The scope is up, its view follows the slider, and it is on its way up or down.</summary>
    [Runtime] public bool isZoomIn, isZoomCam, isZoomInSlider, isZoomOutSlider;

    /// <summary>The scope has to go down: for the bolt after a shot, or for a reload.</summary>
    [Runtime] public bool isZoomShot, isZoomReload;

    /// <summary>Height of the view without the scope, and the one that the scope has reached.</summary>
    [Runtime] public float fieldOfView, curFieldOfView;
    [Runtime] public float sensitivity;

    /// <summary>The coming shot ends the battle: the scope stays down after it.</summary>
    [Runtime] public bool isLastHit;

    Camera? Eye => GetComponentInParent<PlayerController>()?.mainCamera.OrNull();

    static float SliderValue => BattleScreen?.sendSlider.OrNull()?.Value ?? 0;

    public void SetLastHit() => isLastHit = true;

    /// <summary>The slider asks in each frame; the hands follow as soon as they can.</summary>
    public void UpdateZoomSlider()
    {
        if (SliderValue > 0 && !isEndBattle)
            SniperZoomIn();
        else if (!Battle.IsLastShotShown)           // that view belongs to the bullet
            SniperZoomOut();
    }

    public void SniperZoomIn()
    {
        if (handStatus != TwoHandStatus.Idle || isZoomIn || isZoomInSlider || !IsSniperGun())
            return;
        Go(TwoHandStatus.SniperZoomIn);
        isZoomInSlider = true;
    }

    public void SniperZoomOut()
    {
        if (handStatus != TwoHandStatus.SniperZoomIn || !isZoomIn || isZoomOutSlider)
            return;
        isZoomIn = false;
        Go(TwoHandStatus.SniperZoomOut);
        isZoomOutSlider = true;
    }

    /// <summary>The button of the scope. While the bolt is worked the scope is down, but comes back by itself.</summary>
    public void SniperZoom()
    {
        if (!IsSniperGun() || (isZoomIn && !isZoomCam))
            return;
        bool wasUp = isZoomIn;
        if (wasUp)
            SniperZoomOut();
        else
            SniperZoomIn();
        BattleScreen?.SetZoomValue(wasUp ? 0 : ButtonZoom);
        UpdateZoomSideValue();
    }

    public void UpdateZoom()
    {
        if (SliderValue <= 0 || !isZoomCam || Eye is not { } eye)
            return;
        float target = WidestScope + (minFieldOfView - WidestScope) * SliderValue;
        UpdateZoomSideValue();
        if (curFieldOfView == target || target == eye.FieldOfView)
            return;
        eye.FieldOfView = target > eye.FieldOfView
            ? Math.Min(eye.FieldOfView + 3 + 10 * Clock.Delta, target)
            : Math.Max(eye.FieldOfView - 10 - 100 * Clock.Delta, target);
        if (eye.FieldOfView == target)
            curFieldOfView = target;
    }

    public void UpdateZoomSideValue()
    {
        double times = Math.Round(1 + (double)Strongest * SliderValue, 1, MidpointRounding.ToEven);
        BattleScreen?.zoomSlider.OrNull()?.SetZoomSide(times.ToString(CultureInfo.InvariantCulture) + "X");
    }

    public void UpdateSniper(STATESNIPER step)
    {
        switch (step)
        {
            case STATESNIPER.endShoot when isZoomIn:
                isZoomShot = true;
                StartRoutine(WaitShootSniper(ZOOMSHOOT_WAIT_TIME));
                break;
            case STATESNIPER.endShoot:
                Go(TwoHandStatus.SniperLoad);
                break;
            case STATESNIPER.load:
                PlayBoth("SniperLoad");
                PlayLoadSound();
                break;
            case STATESNIPER.endLoad:
                Go(isZoomIn && !isLastHit ? TwoHandStatus.SniperZoomIn : TwoHandStatus.Idle);
                break;
            case STATESNIPER.zoomIn:
                PlayBoth("SniperZoomIn");
                Eye?.Near = NearHands;
                break;
            case STATESNIPER.endZoomIn:
                LookThroughScope();
                break;
            case STATESNIPER.zoomOut:
                LookPastScope();
                if (isZoomReload)                   // whoever wants it up again after that asks for it, at once if he likes
                {
                    isZoomIn = false;
                    BattleScreen?.SetZoomValue(0);
                }
                break;
            case STATESNIPER.endZoomOut:
                Go(isZoomReload ? TwoHandStatus.Reloading : isZoomIn ? TwoHandStatus.SniperLoad : TwoHandStatus.Idle);
                isZoomReload = isZoomInSlider = false;
                Eye?.Near = NearHands;
                break;
        }
    }

    void LookThroughScope()
    {
        isZoomIn = isZoomCam = true;
        isZoomOutSlider = false;
        if (!Battle.IsLastShotShown)
            BattleScreen?.ShowZoomSniperUI(true);
        ShowHands(false);
        if (Eye is { } eye)
            (eye.Near, eye.FieldOfView) = (NearScope, curFieldOfView);
        if (QTutorialManager.isActiveTutorial3)
            QTutorialManager.CompleteTutorialSniper();
    }

    void LookPastScope()
    {
        ShowHands(true);
        PlayBoth("SniperZoomOut");
        isZoomCam = isZoomShot = false;
        BattleScreen?.ShowZoomSniperUI(false);
        sensitivity = Game.GetSensitivity();
        if (Eye is { } eye)
            (eye.Near, eye.FieldOfView) = (NearHands, fieldOfView);
    }

    /// <summary>Another gun comes into hands that may have left the scope in the middle of something.</summary>
    void ForgetScope() => isZoomIn = isZoomCam = isZoomInSlider = isZoomOutSlider = isZoomShot = isZoomReload = false;

    void ShowHands(bool visible)
    {
        gunModelChild.OrNull()?.GetComponent<GunAnimEvent>()?.HideMesh(visible);
        handMesh.OrNull()?.Visible = visible;
    }

    IEnumerator<Wait> WaitShootSniper(float time)
    {
        yield return Wait.Seconds(time);
        if (isZoomShot)
            Go(TwoHandStatus.SniperZoomOut);
    }
}
