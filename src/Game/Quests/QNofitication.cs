using Morvane.Engine;

namespace QProject;

/// <summary>
/// The notification board of the map and of battles. It shows finished quests and achievements
/// one after another, each for a few seconds.
/// </summary>
public sealed class QNofitication : SingletonMono<QNofitication>
{
    public sealed record NotificationInfo(NotifycationType Type, string Des);

    const float ShowSeconds = 3;

    /// <summary>Prefix of each title: a colour with six hex digits, and a separator.</summary>
    const string TitleColor = "E7701E|";

    /// <summary>The board.</summary>
    public SceneObject? group;

    /// <summary>Positions of the board: visible on the map, visible in a battle, and hidden.</summary>
    public Transform? positionIn, positionInBattle, positionOut;
    public TouchArea boardCollider;
    public Panel thisPanel;
    public Label txtTitle, txtCaption;

    /// <summary>Depth of the board's panel.</summary>
    public int sortingOrther = 1;

    /// <summary>
    /// Waiting notifications by title; a later one replaces another with the same title. A new one takes the dictionary slot
    /// of the one shown last, and so comes before older ones.
    /// </summary>
    readonly Dictionary<string, NotificationInfo> dicMessage = [];

    [Runtime] public float timeToHide;
    [Runtime] public bool isShow;
    [Runtime] public NotifycationType CurType;

    /// <summary>
    /// Whether notifications have to wait: the quest and achievement screens show the same, cut scenes, new zombies and new
    /// ranks must not be disturbed, and the prize of a spinning reel must not be revealed.
    /// </summary>
    static bool MustWait => AreAchievementsOpen || CutSceneManager.isPlayingCutScene || Game.isOpenIntroNewZombie
        || Screens is { AreQuestsOpen: true } or { IsNewRankShown: true } or { AreReelsSpinning: true };

    static bool AreAchievementsOpen => Game.subMapState == SubMapState.MAP_STATE_ACHIEVEMENT;

    public void ShowQuest(string title, string message) => Push(NotifycationType.Quest, title, message);

    public void ShowDailyQuest(string title, string message) => Push(NotifycationType.DailyQuest, title, message);

    public void ShowAchi(string title, string message)
    {
        if (!AreAchievementsOpen)                         // its row already shows it
            Push(NotifycationType.Achievement, title, message);
    }

    public void ShowEventQuest(string title, string message) => Push(NotifycationType.EventQuest, title, message);

    void Push(NotifycationType type, string title, string message) =>
        dicMessage[TitleColor + title] = new NotificationInfo(type, message);

    /// <summary>
    /// Removes waiting notifications of a type, because a claim means that the player has seen what is finished.
    /// </summary>
    public void RemoveWaiting(NotifycationType type)
    {
        foreach (var (title, notice) in dicMessage)
            if (notice.Type == type)
                dicMessage.Remove(title);
    }

    protected override void OnFrame()
    {
        bool isLoading = Game.gameCurState == GameState.GAME_STATE_LOADING_SENCE || TransitionManager.instance?.CoverAlpha > 0;
        if (timeToHide > 0)
            timeToHide -= Math.Min(Clock.RealDelta, TextParticles.MaxStepSeconds);    // real time: it also closes during a pause
        if (dicMessage.Count > 0 && !isShow && timeToHide <= 0 && !isLoading && !MustWait)
        {
            var (title, notice) = dicMessage.First();
            CurType = notice.Type;
            ShowAuto(title, notice.Des);
            dicMessage.Remove(title);
            return;
        }
        if (isLoading)
            timeToHide = 0;
        if (isShow && timeToHide <= 0)
            MoveOut();
    }

    public void ShowAuto(string title, string message)
    {
        if (group == null)
            return;
        if (title.Split('|') is [var color, var text, ..])
            (txtTitle.Color, txtTitle.Text) = (Palette.GetTagColour(Color.Parse(color), Palette.Bone), text);
        txtCaption.Text = message;
        MoveIn();
    }

    /// <summary>Shows the board. In a battle it does not block clicks.</summary>
    public void MoveIn()
    {
        thisPanel.Enabled = isShow = true;
        thisPanel.Depth = sortingOrther;
        timeToHide = ShowSeconds;
        bool isInBattle = Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE;
        boardCollider.Enabled = !isInBattle;
        MoveBoard((isInBattle ? positionInBattle : positionIn)!, isActive: true);
        SoundManager.instance.PlayAudio2D(EffectID.GetGift);
    }

    public void MoveOut()
    {
        thisPanel.Enabled = isShow = false;
        MoveBoard(positionOut!, isActive: false);
    }

    void MoveBoard(Transform target, bool isActive)
    {
        group!.Transform.LocalPosition = target.LocalPosition;
        group.SetActive(isActive);
    }

    /// <summary>Hides the board. On the map, a notification about a daily quest also opens the daily quests.</summary>
    [Message]
    public void NotificationClick()
    {
        timeToHide = 0;
        if (CurType != NotifycationType.DailyQuest || Game.gameCurState != GameState.GAME_STATE_MAP || MustWait)
            return;
        Screens.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Daily);
        Game.trackingManager.OrNull()?.LogFBUIQuestClick("Notification", isMainQuest: false);
    }
}
