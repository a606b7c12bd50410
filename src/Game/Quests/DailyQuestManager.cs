using Morvane.Engine;

namespace QProject;

/// <summary>Keeps the day's quests.</summary>
public sealed partial class DailyQuestManager : Component
{
    static readonly PerRun<int> suggestedGun = new(() => 0);
    static readonly PerRun<bool> hasBoughtBullets = new(() => false);
    static readonly PerRun<bool> shotBeforeRage = new(() => false), shotInRage = new(() => false);

    /// <summary>What the player has done in this battle, for quests about holding fire.</summary>
    public static bool ShootBeforeRage { get => shotBeforeRage.Value; set => shotBeforeRage.Value = value; }

    public static bool ShootWhileRage { get => shotInRage.Value; set => shotInRage.Value = value; }

    static QSystem Game => SingletonMono<QSystem>.instance;

    /// <summary>The gun that today's quests want to see in a battle.</summary>
    public static int SuggestGunID { get => suggestedGun.Value; set => suggestedGun.Value = value; }

    /// <summary>Bullets were bought in this battle.</summary>
    public static bool BuyBullet { get => hasBoughtBullets.Value; set => hasBoughtBullets.Value = value; }

    /// <summary>Draws the quests of a new day.</summary>
    public void Init(bool isNewDay) { }

    public void Counter(DailyQuestType type) => _Counter(type, 1);

    public void Counter(DailyQuestType type, int counter) => _Counter(type, counter);

    /// <summary>Counts a deed for every open quest that asks for it.</summary>
    public void _Counter(DailyQuestType type, int counter)
    {
        if (Game.level < QDefine.MAX_DAILY_MISSION_SHOW)
            return;
        foreach (var quest in Game.userData.dailyQuestData)
        {
            if (quest.status != DailyQuestStatus.NEW || quest.questType != type)
                continue;
            long count = type switch
            {
                DailyQuestType.PlayGame or DailyQuestType.ContinuousWin or DailyQuestType.MultiHeadshot or DailyQuestType.UpRank
                    => counter,
                DailyQuestType.MakeGoldFromCasino => counter - 1L,
                _ => quest.curCounter + (long)counter,
            };
            quest.curCounter = (int)Math.Min(count, quest.counterObjective);
            if (quest.curCounter == quest.counterObjective)
                Finish(quest);
        }
    }

    static void Finish(DailyQuestData quest)
    {
        bool hasReward = quest.rewardMoney != 0 || quest.rewardGold != 0;
        quest.status = hasReward ? DailyQuestStatus.DONE : DailyQuestStatus.CLAIMED;
        Game.CallQuestComplete();
        Game.isGameResourceChanged = true;
        Game.SaveGame();
    }
}
