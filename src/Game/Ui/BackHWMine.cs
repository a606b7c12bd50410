using Morvane.Engine;

namespace QProject;

/// <summary>
/// Stands on the way out of a window: Escape clicks the one of the window that was opened last. While it comes or goes, the
/// mouse rests.
/// </summary>
public sealed class BackHWMine : Component
{
    static readonly PerRun<int> lastBack = new(() => -1);

    /// <summary>How many windows have come or gone in a frame.</summary>
    static readonly PerRun<(int Frame, int Windows)> changes = new(() => default);

    /// <summary>False holds the key back from the windows below without closing this one.</summary>
    public bool isNeedBack = true;

    int openedIn;

    /// <summary>How large the window was in the last frame.</summary>
    float size;

    /// <summary>Null while there is no game, but only a window to look at.</summary>
    static List<SceneObject>? Stack => QSystem.IsInstanceValid() ? Game.listBtnBack : null;

    public static SceneObject? lastBackActive => Stack is { Count: > 0 } open ? open[^1] : null;

    public static void AddBack(SceneObject go) => Stack?.Add(go);

    public static void SubBack(SceneObject go) => Stack?.Remove(go);

    /// <summary>
    /// A lesson needs its windows. Pause, the look at new zombies and a question over the lesson are not among them; and sometimes it waits for
    /// just this way out.
    /// </summary>
    bool IsKeptByLesson => (QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2)
        && !Game.isOpenIntroNewZombie && Game.gameCurState != GameState.GAME_STATE_IGM && !QTutorialManager.IsUnderQuestion
        && GetComponent<TutorialNode>() is not { isShowing: true } && GetComponent<TutorialStepCanShow>() == null;

    /// <summary>A key that was pressed before the window's first picture, which may take long, comes in the frame after that.</summary>
    bool CouldBeSeen => Clock.Frame > openedIn + 1;

    protected override void OnEnabled()
    {
        AddBack(SceneObject);
        (openedIn, size) = (Clock.Frame, 0);
        NoteChange(1);
    }

    protected override void OnDisabled()
    {
        SubBack(SceneObject);
        NoteChange(openedIn == Clock.Frame ? -1 : 1);
    }

    /// <summary>Some windows are made and put away at once: nobody has seen those, and for them alone the mouse need not rest.</summary>
    static void NoteChange(int windows)
    {
        var (frame, before) = changes.Value;
        int count = windows + (frame == Clock.Frame ? before : 0);
        changes.Value = (Clock.Frame, count);
        Touching.Rest(count > 0 ? Touching.DoubleClick : 0);
    }

    /// <summary>Some windows shrink before they are gone, and some only go back a step: the second half of a double click is for neither.</summary>
    [Message]
    void OnClick() => Touching.RestHere();

    protected override void OnFrame()
    {
        // What lies below a window that shrinks away can be touched long before it is gone.
        float before = size;
        size = Transform.LossyScale.X;
        if (size < before)
            Touching.Rest(Touching.DoubleClick);
        // A window that comes back when the one over it closes must not close with the same press.
        if (!Input.WasPressed(Key.Escape) || lastBackActive != SceneObject || lastBack.Value == Clock.Frame || !CouldBeSeen)
            return;
        lastBack.Value = Clock.Frame;
        if (IsKeptByLesson)
            Game.ShowNotify(TextId.LessonsHoldYou);
        else if (isNeedBack)
            Touching.Click(SceneObject);
    }
}
