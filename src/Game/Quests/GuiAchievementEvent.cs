using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The achievements screen. It lists the current tier of each kind, first those that can be claimed. The
/// skulls of all claimed tiers decide the medal.
/// </summary>
public sealed class GuiAchievementEvent : Component
{
    const float RowHeight = 113;
    const int MedalCount = 6;

    public Transform gridContainer;
    public ScrollView draggablePanel;
    public Label completedCounter;
    public Sprite spMedal;
    public string itemTrans = "";

    /// <summary>Reused each time the screen opens.</summary>
    readonly List<AchievementItem> rows = [];

    static ConfigAchievement Table => Tables.configAchievement;

    public void Show()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_ACHIEVEMENT;
        Screens.ShowShow(SceneObject);
        RefreshSkull();
        var tiers = (Record.currAchievementData?.Keys ?? Enumerable.Empty<AchievementType>())
            .Select(QAchievementManager.GetCurrAchievementByType).OfType<AchievementRecord>().ToList();
        while (rows.Count < tiers.Count)
        {
            var row = Resources.Template(itemTrans)!.Create(gridContainer).GetComponent<AchievementItem>()!;
            row.parentHandler = this;
            rows.Add(row);
        }
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].SceneObject.SetActive(i < tiers.Count);
            rows[i].Show(tiers.ElementAtOrDefault(i));
        }
        Resort();
        draggablePanel.ResetPosition();
    }

    /// <summary>Arranges the rows: first those that can be claimed, then the others in their order.</summary>
    internal void Resort()
    {
        int index = 0;
        foreach (var row in rows.Where(static row => row.achieRecord != null).OrderBy(static row => !row.IsReached))
            row.Transform.LocalPosition = row.Transform.LocalPosition with { Y = -RowHeight * index++ };
    }

    internal void RefreshSkull()
    {
        int claimed = Record.listAchievedId?.Sum(static id => Table.GetAchievement(id)?.skull ?? 0) ?? 0;
        int skullsPerMedal = Math.Max(1, Table.Sum(static tier => tier.skull) / (MedalCount - 1));
        completedCounter.Text = claimed.ToString(CultureInfo.InvariantCulture);
        spMedal.SpriteName = "KillZombies" + Math.Clamp(claimed / skullsPerMedal + 1, 1, MedalCount).ToString(CultureInfo.InvariantCulture);
        spMedal.ResetToNaturalSize();
    }

    [Message] void OnBtnLeaderboardClick() => Game.OpenLeaderBoard();

    [Message]
    public void OnBtnExitClick()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_ACHIEVEMENT)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        Screens.HideHide(SceneObject);
    }
}
