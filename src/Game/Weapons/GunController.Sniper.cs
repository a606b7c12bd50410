using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The sniper rifle's scope and bolt. The bolt is worked after each shot, and the scope then returns if it was in use.
public sealed partial class GunController
{
    /// <summary>The steps of handling a sniper rifle, each with its end.</summary>
    public enum STATESNIPER
    {
        none = 0, shoot = 1, endShoot = 2, idle = 3, endIdle = 4, load = 5, endLoad = 6, reLoad = 7, endReLoad = 8, zoomIn = 9,
        endZoomIn = 10, zoomOut = 11, endZoomOut = 12,
    }

    /// <summary>Seconds until the scope is lowered after a shot, so that the player sees where it went.</summary>
    public const float ZOOMSHOOT_WAIT_TIME = 0.6f;

    /// <summary>Vertical fields of view of the scope in degrees, at full zoom and without zoom.</summary>
    const float minFieldOfView = 3, MaxFieldOfView = 45;

    /// <summary>Value from 0 to 1 to which the scope button sets the zoom slider.</summary>
    const float ButtonZoomValue = 0.8f;

    /// <summary>The displayed magnification grows by this from one end of the slider to the other: from 1X to 9X.</summary>
    const float MagnificationRange = 8;

    /// <summary>
    /// Near clipping planes of the player's camera without and with the scope, in metres. Hands and gun have a
    /// camera of their own, which sees them closer up.
    /// </summary>
    const float NearHands = 0.05f, NearScope = 0.3f;

    /// <summary>The mesh of the hands, which is hidden while the scope is in use.</summary>
    public Figure? handMesh;

    /// <summary>The camera that draws hands and gun over the battle.</summary>
    public Camera? handsEye;

    /// <summary>Whether the scope is in use. This stays true while the bolt is worked, after which the scope returns.</summary>
    [Runtime] public bool isZoomIn;

    /// <summary>Whether the player looks through the scope, so that its zoom follows the slider.</summary>
    [Runtime] public bool isZoomCam;

    /// <summary>Whether the slider has raised the scope, and whether it has lowered it.</summary>
    [Runtime] public bool isZoomInSlider, isZoomOutSlider;

    /// <summary>Whether the scope has to be lowered to work the bolt after a shot.</summary>
    [Runtime] public bool isZoomShot;

    /// <summary>Whether the scope has to be lowered to reload.</summary>
    [Runtime] public bool isZoomReload;

    /// <summary>Vertical field of view without the scope, and the one that the zoom has reached.</summary>
    [Runtime] public float fieldOfView, curFieldOfView;
    [Runtime] public float sensitivity;

    /// <summary>Whether the battle is won. The scope then stays lowered.</summary>
    [Runtime] public bool isLastHit;

    Camera? PlayerCamera => GetComponentInParent<PlayerController>()?.mainCamera.OrNull();

    static float SliderValue => BattleScreen?.sendSlider.OrNull()?.Value ?? 0;

    public void SetLastHit() => isLastHit = true;

    /// <summary>Called every frame. Raises or lowers the scope to match the slider, as soon as the hands are free.</summary>
    public void UpdateZoomSlider()
    {
        if (SliderValue > 0 && !isEndBattle)
            SniperZoomIn();
        else if (!Battle.IsLastShotShown)           // the camera is following the bullet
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

    /// <summary>
    /// Handles the scope button. It does nothing while the bolt is worked, after which the scope returns by itself.
    /// </summary>
    public void SniperZoom()
    {
        if (!IsSniperGun() || (isZoomIn && !isZoomCam))
            return;
        bool wasZoomedIn = isZoomIn;
        if (wasZoomedIn)
            SniperZoomOut();
        else
            SniperZoomIn();
        BattleScreen?.SetZoomValue(wasZoomedIn ? 0 : ButtonZoomValue);
        UpdateZoomSideValue();
    }

    public void UpdateZoom()
    {
        if (SliderValue <= 0 || !isZoomCam || PlayerCamera is not { } camera)
            return;
        float target = MaxFieldOfView + (minFieldOfView - MaxFieldOfView) * SliderValue;
        UpdateZoomSideValue();
        if (curFieldOfView == target || target == camera.FieldOfView)
            return;
        // In degrees per frame and per second. Zooming in is faster than zooming out.
        camera.FieldOfView = target > camera.FieldOfView
            ? Math.Min(camera.FieldOfView + 3 + 10 * Clock.Delta, target)
            : Math.Max(camera.FieldOfView - 10 - 100 * Clock.Delta, target);
        if (camera.FieldOfView == target)
            curFieldOfView = target;
    }

    public void UpdateZoomSideValue()
    {
        double magnification = Math.Round(1 + (double)MagnificationRange * SliderValue, 1, MidpointRounding.ToEven);
        BattleScreen?.zoomSlider.OrNull()?.SetZoomSide(magnification.ToString(CultureInfo.InvariantCulture) + "X");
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
                PlayHandAndGunClips("SniperLoad");
                PlayLoadSound();
                break;
            case STATESNIPER.endLoad:
                Go(isZoomIn && !isLastHit ? TwoHandStatus.SniperZoomIn : TwoHandStatus.Idle);
                break;
            case STATESNIPER.zoomIn:
                PlayHandAndGunClips("SniperZoomIn");
                PlayerCamera?.Near = NearHands;
                break;
            case STATESNIPER.endZoomIn:
                EnterScope();
                break;
            case STATESNIPER.zoomOut:
                LeaveScope();
                if (isZoomReload)                   // after a reload the player raises the scope again
                {
                    isZoomIn = false;
                    BattleScreen?.SetZoomValue(0);
                }
                break;
            case STATESNIPER.endZoomOut:
                Go(isZoomReload ? TwoHandStatus.Reloading : isZoomIn ? TwoHandStatus.SniperLoad : TwoHandStatus.Idle);
                isZoomReload = isZoomInSlider = false;
                PlayerCamera?.Near = NearHands;
                break;
        }
    }

    void EnterScope()
    {
        isZoomIn = isZoomCam = true;
        isZoomOutSlider = false;
        if (!Battle.IsLastShotShown)
            BattleScreen?.ShowZoomSniperUI(true);
        ShowHands(false);
        if (PlayerCamera is { } camera)
            (camera.Near, camera.FieldOfView) = (NearScope, curFieldOfView);
        if (QTutorialManager.isActiveTutorial3)
            QTutorialManager.CompleteTutorialSniper();
    }

    void LeaveScope()
    {
        ShowHands(true);
        PlayHandAndGunClips("SniperZoomOut");
        isZoomCam = isZoomShot = false;
        BattleScreen?.ShowZoomSniperUI(false);
        sensitivity = Game.GetSensitivity();
        if (PlayerCamera is { } camera)
            (camera.Near, camera.FieldOfView) = (NearHands, fieldOfView);
    }

    /// <summary>Resets the scope, whose movement a gun change may have interrupted.</summary>
    void ResetScope() => isZoomIn = isZoomCam = isZoomInSlider = isZoomOutSlider = isZoomShot = isZoomReload = false;

    void ShowHands(bool visible)
    {
        gunModelChild.OrNull()?.GetComponent<GunAnimEvent>()?.HideMesh(visible);
        handMesh.OrNull()?.Visible = visible;
    }

    IEnumerator<Wait> WaitShootSniper(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        if (isZoomShot)
            Go(TwoHandStatus.SniperZoomOut);
    }
}
