namespace QProject;

/// <summary>A tier of an achievement. The tiers of one type are ordered by id.</summary>
public sealed partial class AchievementRecord
{
    [Unique] public int achievementId;

    /// <summary>Text ids.</summary>
    public ushort nameId, descId;

    /// <summary>An <see cref="AchievementType"/>.</summary>
    public byte objectiveType;

    /// <summary>The first goal. Use <see cref="counter"/> and <see cref="counterIOS"/>, which include repetitions.</summary>
    public int _counter, _counterIOS;

    /// <summary>The gun or kind of zombie that counts, and the text id of its name.</summary>
    [Blank(0)] public byte IdObject;
    [Blank(0)] public int IdObjectName;

    /// <summary>The id of the achievement at the game service.</summary>
    public string IdGoogleAchi;
    public byte rewardGold;
    public string iconName;
    public byte skull;
    [Blank(false)] public bool isFeedFB;
    [Blank(0)] public int feedFBPayMoney;

    /// <summary>
    /// Increase of the goal with each repetition; 0 if the tier does not repeat. Only the last tier may repeat.
    /// </summary>
    [Blank(0)] public int loop;

    public int counter => GetGoal(_counter);

    public string Name => QUtil.GetNameAchievement(nameId, achievementId, skull);

    /// <summary>Describes the goal, with its number and object.</summary>
    public string Description => QUtil.ParseString(descId, counter, IdObjectName != 0 ? QUtil.GetString(IdObjectName) : "");

    int GetGoal(int firstGoal) =>
        Repetition.GetGoal(firstGoal, loop, Record.achievementLoopCount, achievementId);
}
