using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Resets the record to that of a new player, before the save is read and when it is deleted.</summary>
    public void InitDataPlayerDefault()
    {
        var data = userData;
        data.udid = QUtil.UDID.deviceUniqueID;
        data.fbid = data.twid = "";
        data.ggid = gPGSManager.GetUserID() ?? "";
        trackingManager.OrNull()?.SetUserId(data.udid);
        data.isLoginGoogle = data.isSynchonized = false;
        level = DataPlayerDefault.Default_Level;
        gameMoney = DataPlayerDefault.Default_GameMoney;
        payMoney = DataPlayerDefault.Default_PayMoney;
        XP = DataPlayerDefault.Default_XP;
        grenadesCount = DataPlayerDefault.Default_Grenades_Count;
        aidKitCount = DataPlayerDefault.Default_AidKit_Count;
        data.curLevelBossMission = DataPlayerDefault.Default_LevelBossMission;
        data.countBattleInit = DataPlayerDefault.Default_CountBattleInit;
        data.curIndexMission = 0;
        AddStartingGuns();
        data.armor.Clear();
        data.dataEvent = "";
        data.eventItems.Clear();
        data.gunSkinData = InitDefaultGunSkin();
        InitDefaultBoost(ref data.inventoryBoostItem);
        ResetGiftMachine();
        ResetOptions();
        data.lastTimeOpenPromoPack = data.lastTimeWaitPromoPack = data.lastTimeOpenSpecialCashPack = 0;
        data.DailyRecallRewardLevel = -1;
        data.isGet3DayOffReward = data.isGet7DayOffReward = data.isGet14DayOffReward = false;
        data.lastLocalTimePlaying = 0;
        data.playBatleTime = 0;
        data.isShowingPromoPack = false;
        data.curPromo = data.curPromoRepeat = 0;
        data.watchedVideoCount = 0;
        data.boughtPromoPack = [];
        data.boughtMoneyCount = [];
        data.isFirstPurchase = data.isRate5OK = false;
        data.dataPreviewZombie = "";
        data.inventoryOverHeat.Clear();
        isAskedLoadData = false;
        AutoUnlockInventory();
        deltaDNAABTestManager.OrNull()?.InitABTestDataDefault();
    }

    void AddStartingGuns()
    {
        var data = userData;
        data.inventory.Clear();
        data.unlockinventory.Clear();
        data.ammoInventory.Clear();
        data.equipedItems.Clear();
        foreach (var gun in Tables.configItem.GetAllConfigDefault())
        {
            data.inventory[gun.idItem] = DataPlayerDefault.Default_LevelGun;
            data.unlockinventory[gun.idItem] = data.level;
            data.ammoInventory[gun.idItem] = DataPlayerDefault.Default_Ammo;
            if (gun.isDefault == DataPlayerDefault.Default_AldreadyEqui1)
                data.equipedItems[DataPlayerDefault.Default_SlotEqui1] = gun.idItem;
            else if (gun.isDefault == DataPlayerDefault.Default_AldreadyEqui2)
                data.equipedItems[DataPlayerDefault.Default_SlotEqui2] = gun.idItem;
        }
    }

    void ResetGiftMachine()
    {
        userData.numOfFreeSpin = [.. TGConst.maxFreeSpin];
        userData.lastTimeFreeSpin = [0, 0, 0];
        lastRealTimeFreeSpin = [0, 0, 0];
        userData.remainFreeSpinTime = [0, 0, 0];
        userData.playFreeSpinTime = userData.playGoldSpinTime = 0;
        userData.playFreeSpinCounter = [0, 0, 0];
        userData.playGoldSpinCounter = [0, 0, 0];
    }

    void ResetOptions()
    {
        var data = userData;
        data.sensitivity = 1;
        data.isEnableSoundBG = data.isEnableSoundEffect = data.isAutoBuyAmmo = true;
        data.showDamageType = (int)eShowDamage.IsCrit;
        data.isUseNotification = data.isNotifyDaily = data.isNotifyDailyQuest = data.isNotifyEvent = data.isNotifyGunRepaired
            = data.isNotifyPromoPack = true;
    }
}
