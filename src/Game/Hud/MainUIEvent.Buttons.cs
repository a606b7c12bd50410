using Morvane.Engine;

namespace QProject;

/// <summary>The buttons of the battle screen.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Buys a clip first where nothing is left, if the player wants that done for him.</summary>
    [Message]
    public void ReloadBtnOnClick()
    {
        if (Gun is not { } gun)
            return;
        if (Game.GetCurBulletGun(gun.gunID) < 1 && Game.userData.isAutoBuyAmmo && Game.CheckCanBuySomeBullet(gun.gunID))
            BtnBulletOnClick();
        gun.DoReload();
    }

    /// <summary>Buys a clip for the gun in hand.</summary>
    [Message]
    public void BtnBulletOnClick()
    {
        if (Game.missiontype == MissionType.CrossbowEventTrialBullseye || Gun is not { } gun)
            return;
        Game.BuySomeBullet(gun.gunID);
        Game.dailyQuestManager.OrNull()?.Counter(DailyQuestType.BuyBulletInBattle);
        gun.isChangeBulletNum = true;
        gun.CheckAndReload();
        DailyQuestManager.BuyBullet = true;
    }

    /// <summary>Grenades and aid kits call for attention no longer.</summary>
    public void DisableGrenadeAndAidEffect() { }

    public void StopGunAnimation() { }
}
