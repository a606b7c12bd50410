using Morvane.Engine;

namespace QProject;

/// <summary>
/// Added to the button that closes a window. Escape clicks the one of the window that was opened last. Clicks are ignored
/// for a moment when a window opens or closes.
/// </summary>
public sealed class BackHWMine : Component
{
    static readonly PerRun<int> lastBackFrame = new(() => -1);

    /// <summary>Number of windows that have opened or closed in a frame.</summary>
    static readonly PerRun<(int Frame, int Windows)> windowChanges = new(() => default);

    /// <summary>If false, Escape does not close this window, but does not reach those below it either.</summary>
    public bool isNeedBack = true;

    int openedFrame;

    /// <summary>Scale of the window in the last frame.</summary>
    float size;

    /// <summary>Null if a window is shown without a running game.</summary>
    static List<SceneObject>? BackButtons => QSystem.IsInstanceValid() ? Game.listBtnBack : null;

    public static SceneObject? lastBackActive => BackButtons is { Count: > 0 } open ? open[^1] : null;

    public static void AddBack(SceneObject go) => BackButtons?.Add(go);

    public static void SubBack(SceneObject go) => BackButtons?.Remove(go);

    /// <summary>
    /// Whether the tutorial keeps this window open. Exceptions are the pause screen, the introduction of new zombies,
    /// message boxes outside the tutorial, and a button that the tutorial is waiting for.
    /// </summary>
    bool IsLockedByTutorial => (QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2)
        && !Game.isOpenIntroNewZombie && Game.gameCurState != GameState.GAME_STATE_IGM && !QTutorialManager.IsCoveredByMessageBox
        && GetComponent<TutorialNode>() is not { isShowing: true } && GetComponent<TutorialStepCanShow>() == null;

    /// <summary>
    /// Whether the player can have seen the window. A key that was pressed before its first frame,
    /// which may take long, arrives one frame later.
    /// </summary>
    bool HasBeenDrawn => Clock.Frame > openedFrame + 1;

    protected override void OnEnabled()
    {
        AddBack(SceneObject);
        (openedFrame, size) = (Clock.Frame, 0);
        CountWindowChange(1);
    }

    protected override void OnDisabled()
    {
        SubBack(SceneObject);
        CountWindowChange(openedFrame == Clock.Frame ? -1 : 1);
    }

    /// <summary>
    /// Ignores clicks for a moment, unless all windows of this frame have opened and closed at
    /// once, so that the player has not seen them.
    /// </summary>
    static void CountWindowChange(int windows)
    {
        var (frame, previousCount) = windowChanges.Value;
        int count = windows + (frame == Clock.Frame ? previousCount : 0);
        windowChanges.Value = (Clock.Frame, count);
        PointerEvents.IgnoreClicksFor(count > 0 ? PointerEvents.DoubleClickSeconds : 0);
    }

    /// <summary>
    /// Ignores the second click of a double click. Otherwise it would hit a window that is still
    /// closing, or that has only gone back one page.
    /// </summary>
    [Message]
    void OnClick() => PointerEvents.IgnoreDoubleClick();

    protected override void OnFrame()
    {
        // While a window shrinks, the widgets below it can already be clicked.
        float previousScale = size;
        size = Transform.LossyScale.X;
        if (size < previousScale)
            PointerEvents.IgnoreClicksFor(PointerEvents.DoubleClickSeconds);
        // A window that reappears when the one above it closes must not close with the same key press.
        if (!Input.WasPressed(Key.Escape) || lastBackActive != SceneObject || lastBackFrame.Value == Clock.Frame || !HasBeenDrawn)
            return;
        lastBackFrame.Value = Clock.Frame;
        if (IsLockedByTutorial)
            Game.ShowNotify(TextId.FinishTutorialFirst);
        else if (isNeedBack)
            PointerEvents.Click(SceneObject);
    }
}
