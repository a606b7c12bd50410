using System.Globalization;

namespace QProject;

/// <summary>A quest that was drawn from a table, with everything that lists display.</summary>
public abstract class DrawnQuestData
{
    /// <summary>Text id of the description.</summary>
    public int descriptionId;

    /// <summary>Text id of the object that the description names.</summary>
    public int objectId;
    /// <summary>The required count.</summary>
    public int counterObjective;
    public int curCounter;
    /// <summary>Part of the save, but the game never changes it: it is 0 in every new quest.</summary>
    public int oldCounter;
    /// <summary>Cash, or event tokens for an event's quest.</summary>
    public int rewardMoney;
    public int rewardGold;

    /// <summary>Whether the quest is finished, but its reward has not been claimed.</summary>
    public abstract bool IsClaimable { get; }

    public abstract bool IsClaimed { get; }

    /// <summary>Sort order of open quests with equal progress.</summary>
    private protected abstract (int Difficulty, int Type) SortKey { get; }

    /// <summary>The description, with the required count and the object filled in.</summary>
    public string Description
    {
        get
        {
            string text = QUtil.GetString(descriptionId);
            if (!text.Contains("{0}"))
                return text;
            string objectName = text.Contains("{1}") ? QUtil.GetString(objectId) : "";
            return string.Format(CultureInfo.InvariantCulture, text, QUtil.GetStringFormatNum(counterObjective), objectName);
        }
    }

    public string DescriptionWithProgress => $"{Description}\u00A0({curCounter}/{counterObjective})";

    int Percent => (int)((float)curCounter * 100 / Math.Max(1, counterObjective));

    /// <summary>Sorts quests for lists: first those that can be claimed, then open ones by progress, claimed ones last.</summary>
    public static int Compare(DrawnQuestData first, DrawnQuestData second) =>
        first.SortGroup != second.SortGroup ? first.SortGroup - second.SortGroup
        : first.Percent != second.Percent ? second.Percent - first.Percent
        : first.SortKey.CompareTo(second.SortKey);

    int SortGroup => IsClaimable ? 0 : IsClaimed ? 2 : 1;
}
