using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A tab of the quest screen that lists the quests drawn for a day or an event. Its rows are reused.</summary>
public abstract class DrawnQuestList : Component
{
    /// <summary>Distance between rows in units.</summary>
    const float RowHeight = 117;

    /// <summary>Number of visible rows.</summary>
    const int VisibleRows = 4;

    public string TemplateItem = "";

    /// <summary>Number of rows that are created in advance.</summary>
    public int Count;
    public Transform TaskGrid;

    /// <summary>For developers: draws other quests.</summary>
    public SceneObject btnRefresh;

    /// <summary>What the big reward requires, and the text that replaces it later.</summary>
    public Label lbAllReward, lbComplete;
    public Label lbbtnClaimCount;
    public Button btnClaimAll;
    public TagButton lbbtnClaimText;

    /// <summary>Number of finished quests out of those required.</summary>
    public Pips InProcess;

    readonly List<DrawnQuestItem> rows = [];

    ScrollView Scroll => field ??= TaskGrid.SceneObject.GetComponentInParent<ScrollView>()!;

    /// <summary>Returns the player's quests, sorted for the list.</summary>
    private protected abstract IReadOnlyList<DrawnQuestData> Sort();

    /// <summary>Whether the game can open a screen or mission in which the quest can be completed.</summary>
    private protected abstract bool CanOpen(DrawnQuestData quest);

    internal abstract void Go(DrawnQuestData quest);

    internal abstract void Claim(DrawnQuestData quest);

    private protected virtual string GetMoneyText(DrawnQuestData quest) => QUtil.GetStringFormatNum(quest.rewardMoney);

    public void Init() => CreateRows(Count);

    void CreateRows(int count)
    {
        while (rows.Count < count)
        {
            var row = Resources.Template(TemplateItem)!.Create(TaskGrid).GetComponent<DrawnQuestItem>()!;
            row.Transform.LocalPosition = new Vector3(0, -RowHeight * rows.Count, 0);
            row.list = this;
            rows.Add(row);
        }
    }

    /// <summary>
    /// Updates the list. Quests may be finished by the reward of another one, by playing time, or in a window above.
    /// </summary>
    public void Refresh()
    {
        RefreshTaskItem();
        ShowBigReward();
    }

    private protected abstract void ShowBigReward();

    public void RefreshTaskItem()
    {
        var quests = Sort();
        CreateRows(quests.Count);
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].SceneObject.SetActive(i < quests.Count);
            if (i < quests.Count)
                rows[i].Show(quests[i], CanOpen(quests[i]), GetMoneyText(quests[i]));
        }
    }

    /// <summary>Shows the big reward for finishing most of the quests.</summary>
    /// <param name="done">Number of finished quests.</param>
    private protected void ShowBigReward(int done, int needed, int gold, bool isPaid)
    {
        (InProcess.Lit, InProcess.Total) = (done, needed);
        lbAllReward.Text = QUtil.ParseString(TextId.QuestsForBigReward, $"[E87117]{needed}[-]");
        lbbtnClaimCount.Text = gold.ToString(CultureInfo.InvariantCulture);
        btnClaimAll.Enabled = done >= needed && !isPaid;
        lbbtnClaimText.TextId = isPaid ? TextId.Claimed : TextId.Claim;
    }

    /// <summary>Scrolls a row to the top, or as far as the end of the list allows.</summary>
    public void MoveToUnclaimedQuest(int index)
    {
        Scroll.ResetPosition();
        Scroll.Move(new Vector2(0, RowHeight * Math.Clamp(index, 0, Math.Max(0, rows.Count(static row => row.SceneObject.ActiveSelf) - VisibleRows))));
    }
}
