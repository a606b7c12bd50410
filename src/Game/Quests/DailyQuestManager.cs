using Morvane.Engine;

namespace QProject;

/// <summary>
/// Keeps the day's quests: some of each difficulty, a reward for each, and a big one for most of them. The other files hold
/// their rewards, and the ways to where they are done.
/// </summary>
public sealed partial class DailyQuestManager : Component
{
    /// <summary>Draws that may hit a quest already taken before the rest comes in the order of the table.</summary>
    const int MostDraws = 200;
    const int MinuteLength = 60;

    static readonly PerRun<int> suggestedGun = new(() => 0);
    static readonly PerRun<bool> hasBoughtBullets = new(() => false);
    static readonly PerRun<bool> shotBeforeRage = new(() => false), shotInRage = new(() => false);

    /// <summary>How many quests come from the table of each <see cref="DailyQuestDifficulty"/>.</summary>
    public int[] DailyQuestPerDifficulty = [3, 2, 2, 1];

    /// <summary>Real time since the start at which the playing time of today's quests began.</summary>
    [Runtime] public float StartGameTime;

    int minutesCounted;

    /// <summary>What the player has done in this battle, or in its last rage, for quests about holding fire.</summary>
    public static bool ShootBeforeRage { get => shotBeforeRage.Value; set => shotBeforeRage.Value = value; }

    public static bool ShootWhileRage { get => shotInRage.Value; set => shotInRage.Value = value; }

    /// <summary>A generator of their own, so that the quests of a day change nothing about the battles.</summary>
    static RandomSource chance => RandomSource.Named("daily quests");

    static List<DailyQuestData> Quests => Record.dailyQuestData;

    /// <summary>The gun that the mission on show recommends.</summary>
    public static int SuggestGunID { get => suggestedGun.Value; set => suggestedGun.Value = value; }

    /// <summary>Bullets were bought in this battle.</summary>
    public static bool BuyBullet { get => hasBoughtBullets.Value; set => hasBoughtBullets.Value = value; }

    /// <summary>Draws the quests of a day when there are none.</summary>
    /// <param name="force">A new day has come: those that are left make room.</param>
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
            if (quest is { IsDone: true, rewardMoney: 0, rewardGold: 0 })
                quest.status = DailyQuestStatus.CLAIMED;
        // What was played of the day before this start counts too.
        minutesCounted = Quests.Find(static quest => quest.questType == DailyQuestType.PlayGame)?.curCounter ?? 0;
        StartGameTime = Clock.RealTime - minutesCounted * MinuteLength;
    }

    List<DailyQuestData> Draw(int difficulty)
    {
        var table = Tables.configDailyQuest[difficulty];
        int wanted = Math.Min(table.CountAvailableQuest(), DailyQuestPerDifficulty[difficulty]);
        var taken = new HashSet<DailyQuestRecord>();
        for (int draw = 0; draw < MostDraws && taken.Count < wanted; draw++)
            if (table.GetDrawn(chance.Next(1, 101)) is { } drawn)
                taken.Add(drawn);
        foreach (var rest in table)
            if (taken.Count < wanted)
                taken.Add(rest);
        return [.. taken.Select(quest => DailyQuestData.createDailyQuestData(Record, difficulty, quest))];
    }

    public void Counter(DailyQuestType type, int counter) => _Counter(type, counter);

    /// <summary>Counts a deed for every open quest that asks for it.</summary>
    public void _Counter(DailyQuestType type, int counter)
    {
        if (Game.level < QDefine.MAX_DAILY_MISSION_SHOW)
            return;
        // A quest that is finished tells the screens, which may sort the list.
        for (int i = 0; i < Quests.Count; i++)
        {
            var quest = Quests[i];
            if (quest.status != DailyQuestStatus.NEW || quest.questType != type)
                continue;
            long count = type switch
            {
                DailyQuestType.PlayGame or DailyQuestType.MultiHeadshot or DailyQuestType.UpRank => counter,
                DailyQuestType.ContinuousWin => Math.Min(counter, quest.curCounter + 1L),       // earlier wins are not the day's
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
        ShowNotifySuccess(quest);
    }

    static void ShowNotifySuccess(DailyQuestData dailyquest)
    {
        if (!QTutorialManager.isTutorialPlay)
            QNofitication.instance.ShowDailyQuest(QUtil.GetString(TextId.DailyQuest), dailyquest.Description);
    }

    protected override void OnFrame()
    {
        int minutes = (int)((Clock.RealTime - StartGameTime) / MinuteLength);
        if (minutes == minutesCounted)
            return;
        minutesCounted = minutes;
        Counter(DailyQuestType.PlayGame, minutes);
    }
}
