using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The quests that were drawn for a day or an event, in a tab of the quest screen. Its rows are used again and again.</summary>
public abstract class DrawnQuestList : Component
{
    /// <summary>Units from row to row, and how many fit in.</summary>
    const float Pitch = 117;
    const int RowsInView = 4;

    public string TemplateItem = "";

    /// <summary>How many rows are made ahead.</summary>
    public int Count;
    public Transform TaskGrid;

    /// <summary>Draws other quests, for developers.</summary>
    public SceneObject btnRefresh;

    /// <summary>What the big reward asks for, and what is said instead later on.</summary>
    public Label lbAllReward, lbComplete;
    public Label lbbtnClaimCount;
    public Button btnClaimAll;
    public TagButton lbbtnClaimText;

    /// <summary>The quests done of those that it takes.</summary>
    public Pips InProcess;

    readonly List<DrawnQuestItem> rows = [];

    ScrollView Scroll => field ??= TaskGrid.SceneObject.GetComponentInParent<ScrollView>()!;

    /// <summary>The player's quests, sorted for the list.</summary>
    private protected abstract IReadOnlyList<DrawnQuestData> Sort();

    /// <summary>The game can take the player to where a quest is done.</summary>
    private protected abstract bool HasWay(DrawnQuestData quest);

    internal abstract void Go(DrawnQuestData quest);

    internal abstract void Claim(DrawnQuestData quest);

    private protected virtual string MoneyOf(DrawnQuestData quest) => QUtil.GetStringFormatNum(quest.rewardMoney);

    public void Init() => MakeRows(Count);

    void MakeRows(int count)
    {
        while (rows.Count < count)
        {
            var row = Resources.Template(TemplateItem)!.Create(TaskGrid).GetComponent<DrawnQuestItem>()!;
            row.Transform.LocalPosition = new Vector3(0, -Pitch * rows.Count, 0);
            row.list = this;
            rows.Add(row);
        }
    }

    /// <summary>A quest may be done by the pay of another, by time, or in a window above.</summary>
    public void Refresh()
    {
        RefreshTaskItem();
        ShowBigReward();
    }

    private protected abstract void ShowBigReward();

    public void RefreshTaskItem()
    {
        var quests = Sort();
        MakeRows(quests.Count);
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].SceneObject.SetActive(i < quests.Count);
            if (i < quests.Count)
                rows[i].Show(quests[i], HasWay(quests[i]), MoneyOf(quests[i]));
        }
    }

    /// <summary>Shows the gold for doing most of the quests.</summary>
    /// <param name="done">Finished quests of those that it takes.</param>
    private protected void ShowBigReward(int done, int needed, int gold, bool isPaid)
    {
        (InProcess.Lit, InProcess.Of) = (done, needed);
        lbAllReward.Text = QUtil.ParseString(TextId.QuestsForBigReward, $"[E87117]{needed}[-]");
        lbbtnClaimCount.Text = gold.ToString(CultureInfo.InvariantCulture);
        btnClaimAll.Enabled = done >= needed && !isPaid;
        lbbtnClaimText.TextId = isPaid ? TextId.Claimed : TextId.Claim;
    }

    /// <summary>Brings a row to the upper edge, as far as there are rows below it.</summary>
    public void MoveToUnclaimedQuest(int index)
    {
        Scroll.ResetPosition();
        Scroll.Move(new Vector2(0, Pitch * Math.Clamp(index, 0, Math.Max(0, rows.Count(static row => row.SceneObject.ActiveSelf) - RowsInView))));
    }
}
