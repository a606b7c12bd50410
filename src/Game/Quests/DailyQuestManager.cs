using Morvane.Engine;

namespace QProject;

/// <summary>
/// Manages the daily quests: some of each difficulty, each with a reward, and a big reward for most of them. The other
/// files of this class contain the rewards, and the screens in which quests can be completed.
/// </summary>
public sealed partial class DailyQuestManager : Component
{
    /// <summary>Maximum number of random draws. Quests that are still missing are then added in table order.</summary>
    const int MaxDraws = 200;

    const int SecondsPerMinute = 60;

    static readonly PerRun<int> suggestedGun = new(() => 0);
    static readonly PerRun<bool> hasBoughtBullets = new(() => false);
    static readonly PerRun<bool> shotBeforeRage = new(() => false), shotInRage = new(() => false);

    /// <summary>Number of quests from the table of each <see cref="DailyQuestDifficulty"/>.</summary>
    public int[] DailyQuestPerDifficulty = [3, 2, 2, 1];

    /// <summary><see cref="Clock.RealTime"/> from which today's playing time counts, including earlier runs.</summary>
    [Runtime] public float StartGameTime;

    /// <summary>Today's playing time in minutes; null at the start menu, where it does not count.</summary>
    int? minutesCounted;

    /// <summary>Whether the player has fired before rage in this battle.</summary>
    public static bool ShootBeforeRage { get => shotBeforeRage.Value; set => shotBeforeRage.Value = value; }

    /// <summary>Whether the player has fired during the last rage.</summary>
    public static bool ShootWhileRage { get => shotInRage.Value; set => shotInRage.Value = value; }

    /// <summary>A separate generator, so that drawing quests does not change the random numbers of battles.</summary>
    static RandomSource random => RandomSource.Named("daily quests");

    static List<DailyQuestData> Quests => Record.dailyQuestData;

    /// <summary>Id of the gun that the displayed mission recommends.</summary>
    public static int SuggestGunID { get => suggestedGun.Value; set => suggestedGun.Value = value; }

    /// <summary>Whether bullets were bought in this battle.</summary>
    public static bool BuyBullet { get => hasBoughtBullets.Value; set => hasBoughtBullets.Value = value; }

    /// <summary>Draws the daily quests if there are none.</summary>
    /// <param name="force">Whether to replace existing quests, because a new day has begun.</param>
    public void Init(bool force)
    {
        if (Game.level < QDefine.MAX_DAILY_MISSION_SHOW)
            return;
        if (force || Quests.Count == 0)
        {
            Record.dailyQuestData = [.. Enumerable.Range(0, DailyQuestPerDifficulty.Length).SelectMany(Draw).OrderBy(static quest => quest.questType)];
            Record.dailyQuestClaimedBigReward = false;
            Game.isGameResourceChanged = true;
            Game.CallResetDailyQuest();
            Trace.Event("daily-quests", $"drawn={string.Join(',', Quests.Select(static quest => quest.questType))}");
        }
        foreach (var quest in Quests)
            if (quest is { IsClaimable: true, rewardMoney: 0, rewardGold: 0 })
                quest.status = DailyQuestStatus.CLAIMED;
        // Today's playing time from earlier runs counts, too.
        minutesCounted = Quests.Find(static quest => quest.questType == DailyQuestType.PlayGame)?.curCounter ?? 0;
        StartGameTime = Clock.RealTime - minutesCounted.Value * SecondsPerMinute;
    }

    List<DailyQuestData> Draw(int difficulty)
    {
        var table = Tables.configDailyQuest[difficulty];
        int count = Math.Min(table.CountAvailableQuest(), DailyQuestPerDifficulty[difficulty]);
        var selected = new HashSet<DailyQuestRecord>();
        for (int draw = 0; draw < MaxDraws && selected.Count < count; draw++)
            if (table.PickQuest(random.Next(1, 101)) is { } drawn)
                selected.Add(drawn);
        foreach (var remaining in table)
            if (selected.Count < count)
                selected.Add(remaining);
        return [.. selected.Select(quest => DailyQuestData.createDailyQuestData(Record, difficulty, quest))];
    }

    public void Counter(DailyQuestType type, int counter) => _Counter(type, counter);

    /// <summary>Counts an action for every open quest of this type.</summary>
    public void _Counter(DailyQuestType type, int counter)
    {
        if (Game.level < QDefine.MAX_DAILY_MISSION_SHOW)
            return;
        // No foreach: a finished quest notifies the screens, which may sort the list.
        for (int i = 0; i < Quests.Count; i++)
        {
            var quest = Quests[i];
            if (quest.status != DailyQuestStatus.NEW || quest.questType != type)
                continue;
            long count = type switch
            {
                DailyQuestType.PlayGame or DailyQuestType.MultiHeadshot or DailyQuestType.UpRank => counter,
                DailyQuestType.ContinuousWin => Math.Min(counter, quest.curCounter + 1L),       // wins from before the quest do not count
                DailyQuestType.MakeGoldFromCasino => counter - 1L,       // the required amount must be exceeded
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
        ShowNotifySuccess(quest);
    }

    static void ShowNotifySuccess(DailyQuestData dailyquest)
    {
        if (!QTutorialManager.isTutorialPlay)
            QNofitication.instance.ShowDailyQuest(QUtil.GetString(TextId.DailyQuest), dailyquest.Description);
    }

    protected override void OnFrame()
    {
        int minutes = (int)((Clock.RealTime - StartGameTime) / SecondsPerMinute);
        if (minutesCounted == null || minutes == minutesCounted)
            return;
        minutesCounted = minutes;
        Counter(DailyQuestType.PlayGame, minutes);
    }
}
