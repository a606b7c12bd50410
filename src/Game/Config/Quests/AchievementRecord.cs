namespace QProject;

/// <summary>A tier of an achievement. Tiers of one kind follow each other by rising id.</summary>
public sealed partial class AchievementRecord
{
    [Unique] public int achievementId;

    /// <summary>Text ids.</summary>
    public ushort nameId, descId;

    /// <summary>An <see cref="AchievementType"/>.</summary>
    public byte objectiveType;

    /// <summary>How many; read them as <see cref="counter"/> and <see cref="counterIOS"/>.</summary>
    public int _counter, _counterIOS;

    /// <summary>The gun or kind of zombie it is about, and the text id of its name.</summary>
    [Blank(0)] public byte IdObject;
    [Blank(0)] public int IdObjectName;

    /// <summary>The id of the achievement at the game service.</summary>
    public string IdGoogleAchi;
    public byte rewardGold;
    public string iconName;
    public byte skull;
    [Blank(false)] public bool isFeedFB;
    [Blank(0)] public int feedFBPayMoney;

    /// <summary>0 for a tier that comes once, else how much more each repetition asks. Only the last one may repeat.</summary>
    [Blank(0)] public int loop;

    public int counter => Objective(_counter);

    public string Name => QUtil.GetNameAchievement(nameId, achievementId, skull);

    /// <summary>What is to be done, with its number and object.</summary>
    public string Description => QUtil.ParseString(descId, counter, IdObjectName != 0 ? QUtil.GetString(IdObjectName) : "");

    int Objective(int first) =>
        Repetition.Objective(first, loop, Record.achievementLoopCount, achievementId);
}
