using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The window of the boss challenge: the place, the rewards with the progress of the
/// score, and the button that starts the battle.
/// </summary>
public sealed class FrankensteinEvent : Component
{
    const string CellTemplate = "Prefab/UI/Event/BossReward";

    /// <summary>Width of the list of rewards in units.</summary>
    const float ListWidth = 955;

    /// <summary>Points that the button for developers adds.</summary>
    const int CheatPoints = 1000;

    public SceneObject goContent, goDeveloper;
    public PictureWidget spBanner;
    public Transform RewardList;
    public ProgressBar scoreProgress;
    public Label lbScore, lbBattleId;

    readonly List<FrankensteinRewardItem> cells = [];

    /// <summary>The battle that was chosen for the player; null without the event's tables.</summary>
    static BattleConfig? Battle => LiveEvents.configBattleFrankenstein?.GetConfigByID(Record.frankensteinBattelId);

    public void ShowEvent()
    {
        Screens.ShowShow(goContent);
        if (Record.frankensteinBattelId <= 0)        // older saves store a negative id after a win
            Record.frankensteinBattelId = LiveEvents.GetRandomBattleFrankenstein();
        goDeveloper.SetActive(Game.isUseCheat);
        if (cells.Count == 0)
            InitRewardList();
        UpdateBattleInfo();
        UpdateScoreProgress();
    }

    void InitRewardList()
    {
        RewardList.DestroyChildren();
        var ranks = LiveEvents.GetFrankensteinRewardList();
        foreach (var rank in ranks)
        {
            var cell = Resources.Template(CellTemplate)!.Create(RewardList).GetComponent<FrankensteinRewardItem>()!;
            cells.Add(cell);
            cell.Transform.LocalPosition = new Vector3(ListWidth / ranks.Count * cells.Count, 0, 0);
            cell.SetData(rank);
        }
    }

    void UpdateBattleInfo()
    {
        lbBattleId.Text = $"BattleId: {SavedText.Format(Record.frankensteinBattelId)}";
        if (Battle is { } battle && Tables.configPosition.GetConfigByID(battle.idPosition) is { } place)
            spBanner.Picture = Resources.Texture($"Pictures/places/{place.picAtPos}0");
    }

    void UpdateScoreProgress()
    {
        int score = Record.lazyEventFrankensteinScore;
        lbScore.Text = QUtil.GetStringFormatNum(score);
        scoreProgress.Value = GetProgress(score, LiveEvents.GetFrankensteinRewardList());
        UpdateRewardList();
    }

    void UpdateRewardList()
    {
        foreach (var cell in cells)
            cell.UpdateStatus();
    }

    /// <summary>Returns the progress on the bar as a fraction. All ranks are equally far apart.</summary>
    static float GetProgress(int score, List<ConfigLazyEventBossChallengeRewardRecord> ranks)
    {
        int reached = ranks.TakeWhile(rank => score >= rank.Score).Count();
        if (reached == ranks.Count)
            return 1;
        int from = reached == 0 ? 0 : ranks[reached - 1].Score;
        return (reached + (float)(score - from) / (ranks[reached].Score - from)) / ranks.Count;
    }

    [Message] public void Hide() => Screens.HideHide(goContent);

    [Message]
    public void OnStartClick()
    {
        if (Battle == null)
            return;
        Hide();
        // The event may have ended while this window was open: the battle would earn no points.
        if (!LiveEvents.isValidEventTime())
        {
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.NoEvent));
            return;
        }
        Game.SelectMode(MissionType.Frankenstein);
        Game.FixedWrongEquipWeapon();
        Screens.battleEquip.ShowMe();
    }

    [Message]
    public void OnBtnCheat()
    {
        Record.lazyEventFrankensteinScore += CheatPoints;
        UpdateScoreProgress();
    }

    [Message] public void OnRandomBattleClick() => Choose(LiveEvents.GetRandomBattleFrankenstein());
    [Message] public void OnNextBattleClick() => Choose(LiveEvents.GetNextBattleFrankenstein(Record.frankensteinBattelId));
    [Message] public void OnPreBattleClick() => Choose(LiveEvents.GetPreBattleFrankenstein(Record.frankensteinBattelId));

    void Choose(int battle)
    {
        Record.frankensteinBattelId = battle;
        UpdateBattleInfo();
    }
}
