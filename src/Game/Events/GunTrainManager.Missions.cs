using Morvane.Engine;

namespace QProject;

/// <summary>
/// At most one trial battle a day stands on the map: with the gun after the player's best one, with the gun that is on sale, or
/// with the one that suits this part of the campaign. It leaves with the day.
/// </summary>
public sealed partial class GunTrainManager
{
    /// <summary>Seconds of play before the first trial ever, and before each later one.</summary>
    const float MinTimeTriggerMission = 20 * 60, MinTimeTriggerMissionNextTime = 2 * 60;

    /// <summary>How many places after the player's best gun a lent one may stand.</summary>
    const int RANGE_GUN_TRIAL_FROM_MAX_GUN = 1;

    /// <summary>Battles for which the boost against reloading is lent.</summary>
    internal const int NO_RELOAD_TRIAL_NUMBER_OF_TIME = 3;

    /// <summary>The first gun of the order that is lent because it is on sale.</summary>
    const int MinGunTrialID = (int)GunInfos.GUNID.M3S90;

    /// <summary>The lowest balance version whose players are told of the trials.</summary>
    const int FirstVersionWithNews = 6;

    float TimeStartGame;

    /// <summary>The time of play counts from here.</summary>
    public void Init() => TimeStartGame = Clock.RealTime;

    /// <summary>Guns that the player does not own and could soon want.</summary>
    public List<int> GetListGunCanTrial()
    {
        var guns = Tables.configItem.records.Select(gun => gun.idItem).ToList();
        int best = guns.Where(Game.CheckHaveGun).Select(GunInfos.PlaceOf).Append(0).Max();
        return [.. guns.Where(gun => GunInfos.PlaceOf(gun) > best && GunInfos.PlaceOf(gun) <= best + RANGE_GUN_TRIAL_FROM_MAX_GUN && !Game.CheckHaveGun(gun)
            && gun is not ((int)GunInfos.GUNID.Sniper_AWM or (int)GunInfos.GUNID.Crossbow_001))];
    }

    public bool CreateGunTrialMission(int gun)
    {
        // Whoever owns the gun can only be tempted by a skin.
        if (Record.MissionTrialId != 0 || (Game.CheckHaveGun(gun) && Record.GunTrialSkin == 0)
            || Tables.configGunTrainMissionDetail.GetTrainMissionByGun(gun) is not (not 0 and var battle))
            return false;
        if (gun == TrialGunIDOnStarterPack)
            Record.TrialAK47 = false;
        (Record.HaveTrialMissionInDay, Record.MissionTrialId, Record.DateTriggerMission) = (1, battle, Clock.LocalNow.Ticks);
        GuiManager.FindMap()?.InitIconTrialMission();
        if (Record.FirstTimeShowUnlockGunTrial && Record.newUserVersion >= FirstVersionWithNews)
        {
            QSystem.AnnounceFeature(NewFeaturePopup.NewFeature.GunTrial, 0.75f);
            Record.FirstTimeShowUnlockGunTrial = false;
        }
        Record.FirstTimeGunTrial = false;
        Game.isGameResourceChanged = true;
        return true;
    }

    /// <summary>After some time of play the map lends one of the guns that come next.</summary>
    public void CheckCreateMissionByTime()
    {
        float wait = Record.FirstTimeGunTrial ? MinTimeTriggerMission : MinTimeTriggerMissionNextTime;
        if (Record.HaveTrialMissionInDay == 1 || Clock.RealTime - TimeStartGame < wait)
            return;
        if (CanTrialNoReload())
            CreateTrialNoReload();
        else if (GetListGunCanTrial() is not { Count: > 0 } guns)
            return;
        else if (ShouldTrialSkinOnStarterPack())
            LendStarterSkin();
        else
            CreateGunTrialMission(guns[QSystem.random.Next(0, guns.Count)]);
    }

    bool LendStarterSkin()
    {
        GetGunTrialInStarterPack();
        int skin = Record.GunTrialSkin;
        Record.GunTrialSkin = TrialSkinIndexOnStarterPack;
        if (CreateGunTrialMission(TrialGunIDOnStarterPack))
            return true;
        Record.GunTrialSkin = skin;
        return false;
    }

    /// <summary>The starter pack's gun is lent in the pack's skin, as long as that can be tried.</summary>
    bool Lend(int gun) =>
        gun == TrialGunIDOnStarterPack && ShouldTrialSkinOnStarterPack() ? LendStarterSkin() : CreateGunTrialMission(gun);

    /// <summary>Battles without a reload are lent to nobody yet.</summary>
    public static bool CanTrialNoReload() => false;

    /// <summary>Lends some battles without a reload, in place of this day's gun.</summary>
    public void CreateTrialNoReload()
    {
        Game.AddBoostItemTrial(BoostItems.NeverReload, NO_RELOAD_TRIAL_NUMBER_OF_TIME);
        (Record.HaveTrialMissionInDay, Record.DateTriggerMission) = (1, Clock.LocalNow.Ticks);
        GuiManager.FindMap()?.ShowNoReloadTrialPopup();
        Record.FirstTimeGunTrial = false;
        Game.isGameResourceChanged = true;
    }

    public void CheckCreateMissionByGunSaleOff(int gun)
    {
        if (Record.HaveTrialMissionInDay == 1 || Tables.configItem.GetConfigByID(gun) == null
            || GunInfos.PlaceOf(gun) < GunInfos.PlaceOf(MinGunTrialID))
            return;
        Lend(gun);
    }

    /// <summary>The trial on the map is fought with this gun.</summary>
    public static bool IsLent(int gun) =>
        Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId)?.suggestGun == gun;

    /// <summary>Some stretches of the campaign lend a gun, each of them once.</summary>
    public void CheckCreateMissionByCampaign()
    {
        if (Record.HaveTrialMissionInDay == 1)
            return;
        int progress = Record.curIndexMission;
        var stretch = Tables.configGunTrainMission.records.Find(stretch => Holds(stretch, progress)
            && !Record.MissionTriggerTrial.Exists(used => Holds(stretch, used)));
        if (stretch != null && Lend(stretch.gunId))
            Record.MissionTriggerTrial.Add(progress);
    }

    static bool Holds(GunTrainMissionConfig stretch, int mission) => mission >= stretch.missionMin && mission <= stretch.missionMax;

    /// <summary>The starter pack's skin is lent as long as the pack is on offer and the player has neither had nor tried it.</summary>
    public bool ShouldTrialSkinOnStarterPack()
    {
        if (Record.curPromo != 0 || !Record.TrialAK47 || Tables.configRecommend_Starter.GetConfigById(0) is not { } offer
            || Clock.LocalNow.Ticks - Record.lastTimeOpenPromoPack >= offer.lifeTime * TimeSpan.TicksPerSecond)
            return false;
        return LacksStarterSkin();
    }

    /// <summary>The player could use the skin of the starter pack, and has not got it.</summary>
    public static bool LacksStarterSkin()
    {
        string gun = GunSkinManager.instance.GetSpriteName(TrialGunIDOnStarterPack, 0);
        return Record.gunSkinData.TryGetValue(gun, out var skins) && !skins.IsEnable(TrialSkinIndexOnStarterPack);
    }

    /// <summary>Takes yesterday's trial off the map, and one that a clock turned back has left in another month or year.</summary>
    public void CheckRefreshMissionByNewDay()
    {
        var (made, today) = (new DateTime(Record.DateTriggerMission), Clock.LocalNow);
        if (Record.HaveTrialMissionInDay == 1 && (made.Year < today.Year || made.Month < today.Month || made.Day < today.Day))
            RemoveGunTrialMission();
    }

    /// <summary>Ends the trial of a gun that the player has bought meanwhile, and says whether it did. No other comes that day.</summary>
    public bool EndTrialOfBoughtGun()
    {
        // Whoever owns the gun may still try its skin.
        if (Record.GunTrialSkin != 0 || Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId) is not { } trial || !Game.CheckHaveGun(trial.suggestGun))
            return false;
        Record.MissionTrialId = 0;
        Game.isGameResourceChanged = true;
        return true;
    }

    public void RemoveGunTrialMission()
    {
        (Record.MissionTrialId, Record.GunTrialSkin, Record.HaveTrialMissionInDay, Record.DateTriggerMission) = (0, 0, 0, 0);
        Game.isGameResourceChanged = true;
    }
}
