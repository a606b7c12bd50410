using Morvane.Engine;

namespace QProject;

// Puts at most one trial battle per day on the map. It lends the next gun after the player's best one, the gun on sale, or
// the one that suits this part of the campaign, and disappears at the end of the day.
public sealed partial class GunTrainManager
{
    /// <summary>Seconds of playing time before the player's very first trial.</summary>
    const float MinTimeTriggerMission = 20 * 60;

    /// <summary>Seconds of playing time before each later trial.</summary>
    const float MinTimeTriggerMissionNextTime = 2 * 60;

    /// <summary>Maximum number of strength ranks by which a lent gun may exceed the player's best one.</summary>
    const int RANGE_GUN_TRIAL_FROM_MAX_GUN = 1;

    /// <summary>Number of battles for which the no-reload boost is lent.</summary>
    internal const int NO_RELOAD_TRIAL_NUMBER_OF_TIME = 3;

    /// <summary>The weakest gun that is lent when it is on sale.</summary>
    const int MinGunTrialID = (int)GunInfos.GUNID.M3S90;

    /// <summary>Lowest balance version in which the first trial is announced.</summary>
    const int FirstVersionWithAnnouncement = 6;

    /// <summary><see cref="Clock.RealTime"/> from which the playing time counts.</summary>
    float TimeStartGame;

    /// <summary>Starts to count the playing time.</summary>
    public void Init() => TimeStartGame = Clock.RealTime;

    /// <summary>Returns the guns that may be lent next. The player does not own them.</summary>
    public List<int> GetListGunCanTrial()
    {
        var guns = Tables.configItem.records.Select(gun => gun.idItem).ToList();
        int best = guns.Where(Game.CheckHaveGun).Select(GunInfos.GetStrengthRank).Append(0).Max();
        return [.. guns.Where(gun => GunInfos.GetStrengthRank(gun) > best
            && GunInfos.GetStrengthRank(gun) <= best + RANGE_GUN_TRIAL_FROM_MAX_GUN
            && !Game.CheckHaveGun(gun)
            && gun is not ((int)GunInfos.GUNID.Sniper_AWM or (int)GunInfos.GUNID.Crossbow_001))];
    }

    /// <summary>Puts the trial battle of a gun on the map. Returns false if that is not possible now.</summary>
    public bool CreateGunTrialMission(int gun)
    {
        // A player who owns the gun can only try a skin.
        if (Record.MissionTrialId != 0 || (Game.CheckHaveGun(gun) && Record.GunTrialSkin == 0))
            return false;
        int battle = Tables.configGunTrainMissionDetail.GetTrainMissionByGun(gun);
        if (battle == 0)
            return false;
        if (gun == TrialGunIDOnStarterPack)
            Record.TrialAK47 = false;
        (Record.HaveTrialMissionInDay, Record.MissionTrialId, Record.DateTriggerMission) = (1, battle, Clock.LocalNow.Ticks);
        GuiManager.FindMap()?.InitIconTrialMission();
        if (Record.FirstTimeShowUnlockGunTrial && Record.newUserVersion >= FirstVersionWithAnnouncement)
        {
            QSystem.AnnounceFeature(NewFeaturePopup.NewFeature.GunTrial, delay: 0.75f);
            Record.FirstTimeShowUnlockGunTrial = false;
        }
        Record.FirstTimeGunTrial = false;
        Game.isGameResourceChanged = true;
        return true;
    }

    /// <summary>After some playing time, lends one of the next guns for a battle on the map.</summary>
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

    /// <summary>Lends a gun. The starter pack's gun comes with the pack's skin, as long as that can be tried.</summary>
    bool Lend(int gun) =>
        gun == TrialGunIDOnStarterPack && ShouldTrialSkinOnStarterPack() ? LendStarterSkin() : CreateGunTrialMission(gun);

    /// <summary>Always false: the no-reload boost is not lent yet.</summary>
    public static bool CanTrialNoReload() => false;

    /// <summary>Lends the no-reload boost for some battles, instead of this day's gun.</summary>
    public void CreateTrialNoReload()
    {
        Game.AddBoostItemTrial(BoostItems.NeverReload, NO_RELOAD_TRIAL_NUMBER_OF_TIME);
        (Record.HaveTrialMissionInDay, Record.DateTriggerMission) = (1, Clock.LocalNow.Ticks);
        GuiManager.FindMap()?.ShowNoReloadTrialPopup();
        Record.FirstTimeGunTrial = false;
        Game.isGameResourceChanged = true;
    }

    /// <summary>Lends a gun that is on sale, if there was no trial on this day.</summary>
    public void CheckCreateMissionByGunSaleOff(int gun)
    {
        if (Record.HaveTrialMissionInDay == 1 || Tables.configItem.GetConfigByID(gun) == null
            || GunInfos.GetStrengthRank(gun) < GunInfos.GetStrengthRank(MinGunTrialID))
            return;
        Lend(gun);
    }

    /// <summary>Whether the trial battle on the map lends this gun.</summary>
    public static bool IsLent(int gun) =>
        Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId)?.suggestGun == gun;

    /// <summary>Lends a gun in some parts of the campaign, once in each.</summary>
    public void CheckCreateMissionByCampaign()
    {
        if (Record.HaveTrialMissionInDay == 1)
            return;
        int progress = Record.curIndexMission;
        var section = Tables.configGunTrainMission.records.Find(section => Contains(section, progress)
            && !Record.MissionTriggerTrial.Exists(used => Contains(section, used)));
        if (section != null && Lend(section.gunId))
            Record.MissionTriggerTrial.Add(progress);
    }

    static bool Contains(GunTrainMissionConfig section, int mission) => mission >= section.missionMin && mission <= section.missionMax;

    /// <summary>
    /// Whether the starter pack's skin can be lent: the pack is on offer, and the
    /// player has neither owned nor tried the skin.
    /// </summary>
    public bool ShouldTrialSkinOnStarterPack()
    {
        if (Record.curPromo != 0 || !Record.TrialAK47 || Tables.configRecommend_Starter.GetConfigById(0) is not { } offer
            || Clock.LocalNow.Ticks - Record.lastTimeOpenPromoPack >= offer.lifeTime * TimeSpan.TicksPerSecond)
            return false;
        return LacksStarterSkin();
    }

    /// <summary>Whether the player does not own the starter pack's skin.</summary>
    public static bool LacksStarterSkin()
    {
        string gun = GunSkinManager.instance.GetSpriteName(TrialGunIDOnStarterPack, 0);
        return Record.gunSkinData.TryGetValue(gun, out var skins) && !skins.IsEnable(TrialSkinIndexOnStarterPack);
    }

    /// <summary>
    /// Removes the trial of an earlier day. This would also remove some with a later date, but
    /// <see cref="QSystem.CorrectTimestamps"/> has corrected such dates before.
    /// </summary>
    public void CheckRefreshMissionByNewDay()
    {
        var (created, today) = (new DateTime(Record.DateTriggerMission), Clock.LocalNow);
        if (Record.HaveTrialMissionInDay == 1 && (created.Year < today.Year || created.Month < today.Month || created.Day < today.Day))
            RemoveGunTrialMission();
    }

    /// <summary>
    /// Ends the trial of a gun that the player has bought meanwhile, and returns whether it
    /// did. There is no other trial on that day.
    /// </summary>
    public bool EndTrialOfBoughtGun()
    {
        // A player who owns the gun may still try its skin.
        if (Record.GunTrialSkin != 0 || Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId) is not { } trial
            || !Game.CheckHaveGun(trial.suggestGun))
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
