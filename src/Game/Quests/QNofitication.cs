using Morvane.Engine;

namespace QProject;

/// <summary>
/// The board that says on the map and in battle what has been achieved: one notice after the other, each for some seconds.
/// </summary>
public sealed class QNofitication : SingletonMono<QNofitication>
{
    public sealed record NotificationInfo(NotifycationType Type, string Des);

    const float Seconds = 3;

    /// <summary>Six digits of a colour stand before each title, parted from it by a bar.</summary>
    const string TitleColor = "E7701E|";

    /// <summary>The board, and its places while it shows and while it does not.</summary>
    public SceneObject? group;
    public Transform? positionIn, positionInBattle, positionOut;
    public TouchArea boardCollider;
    public Panel thisPanel;
    public Label txtTitle, txtCaption;

    /// <summary>Over which panels the board lies.</summary>
    public int sortingOrther = 1;

    /// <summary>
    /// Those that wait, by their titles: of two with one title the later stays. A new one takes the place of the one that was
    /// shown last, ahead of those that wait longer.
    /// </summary>
    readonly Dictionary<string, NotificationInfo> dicMessage = [];

    [Runtime] public float timeToHide;
    [Runtime] public bool isShow;
    [Runtime] public NotifycationType CurType;

    /// <summary>
    /// Quests and awards say themselves what is done, nothing draws the eye from a cut scene, a new kind of zombie or a new rank, and
    /// nothing tells what a reel will win.
    /// </summary>
    static bool MustWait => AreAwardsOpen || CutSceneManager.isPlayingCutScene || Game.isOpenIntroNewZombie
        || Screens is { AreQuestsOpen: true } or { IsNewRankShown: true } or { AreReelsTurning: true };

    static bool AreAwardsOpen => Game.subMapState == SubMapState.MAP_STATE_ACHIEVEMENT;

    public void ShowQuest(string title, string message) => Push(NotifycationType.Quest, title, message);

    public void ShowDailyQuest(string title, string message) => Push(NotifycationType.DailyQuest, title, message);

    public void ShowAchi(string title, string message)
    {
        if (!AreAwardsOpen)                         // its own row says it there
            Push(NotifycationType.Achievement, title, message);
    }

    public void ShowEventQuest(string title, string message) => Push(NotifycationType.EventQuest, title, message);

    void Push(NotifycationType type, string title, string message) =>
        dicMessage[TitleColor + title] = new NotificationInfo(type, message);

    /// <summary>A quest of this kind was claimed: the player has seen which ones are done.</summary>
    public void Forget(NotifycationType type)
    {
        foreach (var (title, notice) in dicMessage)
            if (notice.Type == type)
                dicMessage.Remove(title);
    }

    protected override void OnFrame()
    {
        bool isLoading = Game.gameCurState == GameState.GAME_STATE_LOADING_SENCE || TransitionManager.instance?.Cover > 0;
        if (timeToHide > 0)
            timeToHide -= Math.Min(Clock.RealDelta, TextParticles.LongestStep);    // a pause does not hold it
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
            (txtTitle.Color, txtTitle.Text) = (Ink.ForText(Color.Parse(color), Ink.Bone), text);
        txtCaption.Text = message;
        MoveIn();
    }

    /// <summary>During a battle the board lets touches through.</summary>
    public void MoveIn()
    {
        thisPanel.Enabled = isShow = true;
        thisPanel.Depth = sortingOrther;
        timeToHide = Seconds;
        bool isInBattle = Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE;
        boardCollider.Enabled = !isInBattle;
        Place((isInBattle ? positionInBattle : positionIn)!, true);
        SoundManager.instance.PlayAudio2D(EffectID.GetGift);
    }

    public void MoveOut()
    {
        thisPanel.Enabled = isShow = false;
        Place(positionOut!, false);
    }

    void Place(Transform at, bool isActive)
    {
        group!.Transform.LocalPosition = at.LocalPosition;
        group.SetActive(isActive);
    }

    /// <summary>Puts the board away. On the map, one that tells of a daily quest leads there.</summary>
    [Message]
    public void NotificationClick()
    {
        timeToHide = 0;
        if (CurType != NotifycationType.DailyQuest || Game.gameCurState != GameState.GAME_STATE_MAP || MustWait)
            return;
        Screens.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Daily);
        Game.trackingManager.OrNull()?.LogFBUIQuestClick("Notification", false);
    }
}
