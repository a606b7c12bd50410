using Morvane.Engine;

namespace QProject;

/// <summary>News on a point, and the time that some of them have left.</summary>
public sealed partial class ControlPointMap2D
{
    bool isNewsOfEndless, isNewsOfChallenges, isNewsOfShop;
    int shownSecond = -1;

    void RegisterListener()
    {
        isNewsOfEndless = IsBattle && missiontype == MissionType.Endless && Record.FirstTimeEndlessMission;
        isNewsOfChallenges = missiontype == MissionType.Challenge && Record.FirstTimeChallengeMission;
        isNewsOfShop = funcName == "Shop";
        if (isNewsOfEndless)
            Game.FirstEndlessMission += DetectNotificationShow;
        if (isNewsOfChallenges)
            Game.FirstChallengeMission += DetectNotificationShow;
        if (isNewsOfShop)
            Game.idGunSaleChange += DetectNotificationShow;
        DetectNotificationShow();
    }

    // The map makes its points anew at every refresh: those that are gone must not hear on.
    protected override void OnRemoved()
    {
        if (!QSystem.IsInstanceValid())
            return;
        Game.FirstEndlessMission -= DetectNotificationShow;
        Game.FirstChallengeMission -= DetectNotificationShow;
        Game.idGunSaleChange -= DetectNotificationShow;
    }

    void DetectNotificationShow()
    {
        bool isNew = (isNewsOfEndless && Record.FirstTimeEndlessMission && ControlMap2D.IsEndlessUnlock())
            || (isNewsOfChallenges && Record.FirstTimeChallengeMission && Game.CM_IsActive);
        bool isSale = isNewsOfShop && Game.idGunSale != 0 && !Game.CheckHaveGun(Game.idGunSale);
        numR.Text = isNew ? QUtil.GetString("New") : isSale ? QUtil.GetString("Sale") : "";
    }

    protected override void OnFrame()
    {
        int second = Clock.LocalNow.Second;
        if (second == shownSecond)
            return;
        shownSecond = second;
        if (isNewsOfShop)
            UpdateSaleGunRemainTime();
        else if (funcName == nameof(ControlMap2D.TimingGift))
            UpdateFreeSpins();
        else if (missiontype == MissionType.Trial)
            UpdateTrialMissionRemainTime();
    }

    void UpdateSaleGunRemainTime()
    {
        long left = Record.timeSaleEnd - QUtil.GetNumberOfSecondsFromMilestone();
        bool isOn = Game.idGunSale != 0 && left >= 0 && !Game.CheckHaveGun(Game.idGunSale);
        if (!isOn && Game.idGunSale != 0)
            Game.idGunSale = 0;
        pic.Text = isOn ? QUtil.TimeToString((int)left) : usualName;
    }

    /// <summary>A lent gun goes back in the last second of the day.</summary>
    void UpdateTrialMissionRemainTime()
    {
        var left = new DateTime(Record.DateTriggerMission).Date.AddDays(1) - Clock.LocalNow;
        pic.Text = QUtil.TimeToString((int)left.TotalSeconds);
        if (left.TotalSeconds > 1)
            return;
        GunTrainManager.instance.RemoveGunTrialMission();
        SceneObject.SetActive(false);
    }
}
