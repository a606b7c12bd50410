using Morvane.Engine;

namespace QProject;

// Starting the battle: the warnings before it, and the quests about the player's equipment.
public sealed partial class BattleEquip
{
    /// <summary>
    /// Enters the battle, or shows a warning first. The automatic player is not warned
    /// about weak guns, and fights with what it has.
    /// </summary>
    [Message]
    public void OnPlayClick()
    {
        if (Game.Mode.IsCampaign && !Game.autoPlay.isAutoProcessMission && !HaveEnoughPowerForBattle(out int bestGunId))
            battleWarning.Show(bestGunId);
        else if (DownloadManager.instance.IsDownloadBundle(Game.GetUrlEventBundle()))
            battleWarning.ShowWarningDownload();
        else
            EnterBattle();
    }

    /// <summary>Whether one of the equipped guns is as strong as the one that the mission recommends.</summary>
    /// <param name="bestgunid">The stronger of the equipped guns; -1 if there is none.</param>
    public static bool HaveEnoughPowerForBattle(out int bestgunid)
    {
        bestgunid = -1;
        float highestPower = 0;
        var battle = Game.GetMainMissionBattleConfigById(Game.GetCurMissionSelect().battleInfoID);
        bool hasBoss = battle is { bossID: not 0 };
        foreach (int slot in (ReadOnlySpan<int>)[DataPlayerDefault.Default_SlotEqui1, DataPlayerDefault.Default_SlotEqui2])
        {
            if (!Record.equipedItems.TryGetValue(slot, out int gun))
                continue;
            float power = GetPower(gun, QUtil.GetLevelItem(gun), hasBoss);
            if (bestgunid == -1 || power > highestPower)
                (bestgunid, highestPower) = (gun, power);
        }
        return battle == null || highestPower >= GetPower(battle.suggestGun, battle.suggestGunLevel, hasBoss);
    }

    /// <summary>Returns the power of a gun at a level; 0 if the gun does not have this level.</summary>
    /// <param name="isSingleTarget">
    /// Whether there is only one target, such as a boss. The number of targets that the gun can hit then does not count.
    /// </param>
    internal static float GetPower(int gun, int level, bool isSingleTarget = false)
    {
        var guns = Tables.configUpgradeItem;
        if (guns.GetConfigByIdLevel(gun, level) is not { } row)
            return 0;
        float power = guns.GetWeaponPower(row);
        // All pellets of a shot hit the single target.
        if (!isSingleTarget || (GunType)row.gunType is GunType.ShotGun or GunType.AutoAim)
            return power;
        return power / Math.Max(1, Tables.configItem.GetConfigByID(gun)!.powerRate / 1000f);
    }

    /// <summary>
    /// Starts the selected battle, and updates the quests about the player's equipment. The scene changes in the next frame.
    /// </summary>
    public void EnterBattle()
    {
        GuiManager.FindMap()?.startBattleNotification.ShowMe();
        Game.Mode.OnEntered();
        CountActions();
        if (Record.dicVideoAdsInfo is { } videos)
            videos.viewAdsWorldMapCount++;
        Game.isHoldPauseButton = false;
        Game.trackingManager.OrNull()?.ResetTrackingVariable();
        Game.trackingManager.OrNull()?.LogStartBattle();
        Game.isPlayedFirstBattle = true;
    }

    /// <summary>Updates the quests about the equipment and settings with which the player enters a battle.</summary>
    public static void CountActions()
    {
        CountBoosts();
        CountGuns();
        if (Game.GetValueSliderSen() is 0 or 1)
            PlayerActions.ExtremeSensitivityChosen();
        DailyQuestManager.BuyBullet = false;            // a quest requires a battle without buying bullets
    }

    /// <summary>Counts endless battles in a row. A new series starts if there is more than a day between two of them.</summary>
    internal static void CountEndlessBattle()
    {
        bool isNewSeries = Game.battleEndlessPlayedPerDay < 1 || (Clock.LocalNow - Game.battleEndlessLasttime).TotalDays > 1;
        Game.battleEndlessPlayedPerDay = isNewSeries ? 1 : Game.battleEndlessPlayedPerDay + 1;
        Game.battleEndlessLasttime = Clock.LocalNow;
        Preferences.SetInt("PlayEndlessPerDayCounter", Game.battleEndlessPlayedPerDay);
        Preferences.SetText("LasttimePlayEndless", SavedText.Format(Game.battleEndlessLasttime.Ticks));
        Game.trackingManager.OrNull()?.LogFBStartMissionEndless(Game.battleEndlessPlayedPerDay,
            Game.GetRemainBoostItemValue(BoostItems.NeverReload) > 0, Game.GetRemainBoostItemValue(BoostItems.NoLimitBullet) > 0);
        foreach (var boost in BoostItemsExtensions.Lendable)
            Game.GetValueBoostItemToTracker(boost, "A0", Game.GetRemainBoostItemValue(boost));
        Game.endlessRebornPerMatchCounter = 1;
        Game.IncreaseTrackingTotalEndlessPlayedCounter(1);
    }

    static void CountBoosts()
    {
        for (int boost = 0; boost < Game.curBoostItemUsed.Length; boost++)
            if (Game.curBoostItemUsed[boost])
                PlayerActions.BoostEquipped((BoostItems)boost);
    }

    /// <summary>
    /// Some daily quests require a certain gun, or a gun with only one bullet left.
    /// They only count if both slots are filled.
    /// </summary>
    static void CountGuns()
    {
        if (Record.equipedItems.Count < 2)
            return;
        if (Record.equipedItems.ContainsValue(DailyQuestManager.SuggestGunID))
            PlayerActions.RecommendedGunEquipped();
        if (Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1) is { } first
            && Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui2) is { } second
            && (Game.GetCurBulletGun(first.idItem) == 1 || Game.GetCurBulletGun(second.idItem) == 1))
            PlayerActions.GunWithOneBulletEquipped();
    }
}
