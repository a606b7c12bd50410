using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Bullets in the magazine and in reserve.
public sealed partial class GunController
{
    const float RetrySeconds = 0.1f, ArrowOfferSeconds = 2;

    /// <summary>Whether the player has been told that magazine and reserve are empty.</summary>
    [Runtime] public bool isEmptyReported;

    static bool IsBoostActive(BoostItems boost) => Game.curBoostItemUsed[(int)boost];

    internal static bool HasEndlessBullets => IsBoostActive(BoostItems.NoLimitBullet) || Game.Mode.HasFreeBullets;

    /// <summary>
    /// Bullets in the magazines that were taken from the reserve, by gun. Infinite bullets were not. Lent ones are removed by
    /// <see cref="RestoreBullets"/>.
    /// </summary>
    Dictionary<int, int> BulletsFromReserve => IsBoostActive(BoostItems.NoLimitBullet) ? [] : dicCurBullet;

    internal bool HasReserve => HasEndlessBullets || Game.GetCurBulletGun(gunID) > 0;

    /// <summary>Whether magazine and reserve are both empty.</summary>
    internal bool IsOutOfAmmo => curBullet <= 0 && !HasReserve;

    public void DescreaseBullet()
    {
        if (curBullet > 0)
        {
            curBullet--;
            PlayerActions.BulletFired();
            ControlResult.dicBulShtCo[gunID] = ControlResult.dicBulShtCo.GetValueOrDefault(gunID) + 1;
        }
        if (curBullet > 0)
            return;
        if (Game.Mode.HasLimitedArrows)
            StartRoutine(ShowBuyMoreArrow(ArrowOfferSeconds));
        else if (IsBoostActive(BoostItems.NeverReload))
            FillMagazine();
    }

    /// <summary>Reloads an empty magazine, if there is something to fill it with.</summary>
    public void CheckAndReload()
    {
        if (curBullet > 0 || !HasReserve)
            return;
        if (IsBoostActive(BoostItems.NeverReload))
        {
            FillMagazine();
        }
        else if (handStatus == TwoHandStatus.Reloading)
        {
            StartRoutine(AutoReloadStart(RetrySeconds));
        }
        else
        {
            if (camAnimation.OrNull()?["AnimCamShot"] is { IsPlaying: true })
                PlayCamAnimation("AnimCamShotEnd");
            DoReload();
        }
    }

    public void DoReload()
    {
        if (isEndBattle || (Game.Mode.HasLimitedArrows && BuyArrowUI.isShowing))
            return;
        if (!HasReserve)
        {
            if (Game.gameCurState != GameState.GAME_STATE_IGM && !Game.isSoftPauseGame)
                SoundManager.instance.GunEmptyReload(this);
            return;
        }
        if (handStatus is not (TwoHandStatus.Idle
            or TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle or TwoHandStatus.ShootEnd or TwoHandStatus.SniperZoomIn))
            return;
        isZoomReload = isZoomIn;
        Go(isZoomIn ? TwoHandStatus.SniperZoomOut : TwoHandStatus.Reloading);
        if (curBullet <= 0)
            BattleScreen?.ShowSwitchGunHint();
        PlayerActions.Reloaded(Battle.CountZBDeadAtOneReload);
        Battle.CountZBDeadAtOneReload = 0;
    }

    /// <summary>Reloads an empty gun automatically. With an empty reserve it clicks once and then stays silent.</summary>
    void ReloadAutomatically()
    {
        if (HasReserve || !isEmptyReported)
            DoReload();
        isEmptyReported = !HasReserve;
    }

    /// <summary>Called when the hands have settled after a reload. By then they may be putting the gun away already.</summary>
    void Refill()
    {
        FillMagazine();
        if (handStatus == TwoHandStatus.Idle)
            BattleScreen?.ShowTargetPanel(delay: 0);
    }

    /// <summary>
    /// A reload may still end after the battle is over. It takes nothing from the reserve then, because that would be lost.
    /// </summary>
    void FillMagazine()
    {
        if (!isEndBattle)
            curBullet = HasEndlessBullets ? clipSize : Game.ReloadAmmo(curBullet, clipSize, gunID);
    }

    /// <summary>Hides the arrow of an empty crossbow until the reload brings the next.</summary>
    void UpdateArrow()
    {
        if (gunID == Crossbow && gunModelChild.OrNull()?.Transform.Find("Arrow") is { } arrow)
            arrow.LocalScale = curBullet > 0 || handStatus == TwoHandStatus.Reloading ? Vector3.One : Vector3.Zero;
    }

    /// <summary>Retries until the hands are free.</summary>
    public IEnumerator<Wait> AutoReloadStart(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        if (curBullet > 0 || !HasReserve)
            yield break;
        if (handStatus == TwoHandStatus.Reloading)
            StartRoutine(AutoReloadStart(RetrySeconds));
        else
            DoReload();
    }

    /// <summary>Returns the bullets left in the magazines to the reserve at the end of a battle.</summary>
    public void ReAddBullet()
    {
        isEndBattle = true;
        foreach (var (gun, bullets) in BulletsFromReserve)
            Game.AddBulletGun(gun, bullets);
        dicCurBullet.Clear();
    }

    public void PlayReloadSound() => soundReload = SoundManager.instance.GunReload(this);

    public void PlayLoadSound() => soundLoad = SoundManager.instance.GunLoad(this);

    /// <summary>Offers more arrows to a player who has shot the last.</summary>
    public IEnumerator<Wait> ShowBuyMoreArrow(float delaySeconds)
    {
        BuyArrowUI.isShowing = true;
        yield return Wait.Seconds(delaySeconds);
        if (HasReserve || isEndBattle)
            BuyArrowUI.isShowing = false;
        else if (Screens.buyArrowUIController.OrNull() is { } offer)
            Screens.Show(offer);
    }
}
