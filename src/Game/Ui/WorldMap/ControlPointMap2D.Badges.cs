using Morvane.Engine;

namespace QProject;

// The badge of a point, and the time left that some points show.
public sealed partial class ControlPointMap2D
{
    int shownSecond = -1;

    bool IsEndless => IsBattle && missiontype == MissionType.Endless;

    void RegisterListener()
    {
        Game.idGunSaleChange += DetectNotificationShow;
        Game.QuestComplete += DetectNotificationShow;
        Game.UnlockDailyQuest += DetectNotificationShow;
        Game.AchievementComplete += DetectNotificationShow;
        Game.FirstEndlessMission += DetectNotificationShow;
        Game.FirstChallengeMission += DetectNotificationShow;
        DetectNotificationShow();
    }

    // The map recreates its points at every refresh, so the old ones have to unsubscribe.
    protected override void OnRemoved()
    {
        if (!QSystem.IsInstanceValid())
            return;
        Game.idGunSaleChange -= DetectNotificationShow;
        Game.QuestComplete -= DetectNotificationShow;
        Game.UnlockDailyQuest -= DetectNotificationShow;
        Game.AchievementComplete -= DetectNotificationShow;
        Game.FirstEndlessMission -= DetectNotificationShow;
        Game.FirstChallengeMission -= DetectNotificationShow;
    }

    void DetectNotificationShow()
    {
        if (funcName == nameof(ControlMap2D.TimingGift))
            return;                                 // its free spins are updated every second
        bool isNew = (IsEndless && Record.FirstTimeEndlessMission && ControlMap2D.IsEndlessUnlock())
            || (missiontype == MissionType.Challenge && Record.FirstTimeChallengeMission && Game.CM_IsActive);
        numR.Text = isNew ? QUtil.GetString(TextId.New) : funcName switch
        {
            nameof(ControlMap2D.Shop) => ControlMap2DNotice.GetGunBadge(),
            nameof(ControlMap2D.Quest) => ControlMap2DNotice.GetQuestBadge(),
            nameof(ControlMap2D.Achievement) => ControlMap2DNotice.GetAchievementBadge(),
            _ => "",
        };
    }

    protected override void OnFrame()
    {
        int second = Clock.LocalNow.Second;
        if (second == shownSecond)
            return;
        shownSecond = second;
        if (funcName == nameof(ControlMap2D.Shop))
            UpdateSaleGunRemainTime();
        else if (funcName == nameof(ControlMap2D.TimingGift))
            UpdateFreeSpins();
        else if (missiontype == MissionType.Trial)
            UpdateTrialMissionRemainTime();
    }

    void UpdateSaleGunRemainTime()
    {
        long remaining = Record.timeSaleEnd - QUtil.GetNumberOfSecondsFromMilestone();
        bool isOn = Game.idGunSale != 0 && remaining >= 0 && !Game.CheckHaveGun(Game.idGunSale);
        if (!isOn && Game.idGunSale != 0)
            Game.idGunSale = 0;
        pic.Note = isOn ? QUtil.TimeToString((int)remaining) : "";
    }

    /// <summary>Removes the trial in the last second of the day, or when the player has bought the gun.</summary>
    void UpdateTrialMissionRemainTime()
    {
        var remaining = new DateTime(Record.DateTriggerMission).Date.AddDays(1) - Clock.LocalNow;
        pic.Note = QUtil.TimeToString((int)remaining.TotalSeconds);
        if (!GunTrainManager.instance.EndTrialOfBoughtGun())
        {
            if (remaining.TotalSeconds > 1)
                return;
            GunTrainManager.instance.RemoveGunTrialMission();
        }
        Screens.controlMission.CloseLentGun();
        SceneObject.SetActive(false);
    }
}
