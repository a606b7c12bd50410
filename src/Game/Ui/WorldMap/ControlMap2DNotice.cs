using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>News on a button of the map. What they are about, the name of the button says.</summary>
public sealed class ControlMap2DNotice : Component
{
    public Badge label;

    static QSystem Game => QSystem.instance;

    static UserData Record => Game.userData;

    protected override void OnCreated()
    {
        Game.DoneToLoadGameData += DetectNotificationShow;
        Game.idGunSaleChange += DetectNotificationShow;
        Game.QuestComplete += DetectNotificationShow;
        Game.UnlockDailyQuest += DetectNotificationShow;
        Game.ResetDailyQuest += DetectNotificationShow;
        DetectNotificationShow();
    }

    protected override void OnRemoved()
    {
        if (!QSystem.IsInstanceValid())
            return;
        Game.DoneToLoadGameData -= DetectNotificationShow;
        Game.idGunSaleChange -= DetectNotificationShow;
        Game.QuestComplete -= DetectNotificationShow;
        Game.UnlockDailyQuest -= DetectNotificationShow;
        Game.ResetDailyQuest -= DetectNotificationShow;
    }

    void DetectNotificationShow() => label.Text = Transform.Parent?.Name switch
    {
        "Weapon" => Game.idGunSale != 0 && !Game.CheckHaveGun(Game.idGunSale) ? QUtil.GetString("Sale") : "",
        "Quest" => QuestNews(),
        _ => "",
    };

    /// <summary>Whether there is a new kind of quests, or else how many can be claimed.</summary>
    static string QuestNews()
    {
        if (Record.dailyQuestNewFeature && Game.level >= QDefine.MAX_DAILY_MISSION_SHOW)
            return QUtil.GetString("New");
        int ready = (Record.questMissionData?.Values.Count(quest =>
                quest.currCounter >= quest.counterObjective && quest.oldCounter < quest.currCounter && !quest.rewarded) ?? 0)
            + Record.dailyQuestData.Count(quest => quest.status == DailyQuestStatus.DONE);
        return ready > 0 ? ready.ToString(CultureInfo.InvariantCulture) : "";
    }
}
