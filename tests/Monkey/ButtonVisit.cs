using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// A short game that clicks its way to a screen, checks whether the last button had an effect, lists the buttons that
/// are then visible, and returns to the map.
/// </summary>
sealed class ButtonVisit(HostOptions options, Story story, Way way) : Host(options)
{
    /// <summary>
    /// Frames to wait until a screen has opened, frames until a click has had its effect,
    /// and the maximum for the return to the map.
    /// </summary>
    const int Opening = 75, Effect = 45, Return = 2400;

    IEnumerator<int>? plan;
    int rest;
    bool hasRecord;

    public bool IsRich { get; init; }

    public bool IsPoor { get; init; }

    public List<string> Found { get; } = [];

    public override Vector2 ScreenSize => Options.Size;

    static bool HasBegun => QSystem.IsInstanceValid() && SceneObject.FindFirst<QSystem>() != null;

    static bool IsOnMap => HasBegun && Game.gameCurState == GameState.GAME_STATE_MAP && LoadingManager.instance.IsFinished()
        && Clock.Frame > ControlMap2D.countFrameClick;

    static bool IsInBattle => HasBegun && Game is { isGameStarted: true, gameCurState: GameState.GAME_STATE_ACTION_PHRASE or GameState.GAME_STATE_IGM }
        && !CutSceneManager.isPlayingCutScene;

    protected override void Open() { }

    protected override void Show(ScreenshotRequest? picture) { }

    protected override void Close() { }

    protected override float ReadInput()
    {
        if (!hasRecord && HasBegun && Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME && Game.isDataLoadOK)
            MakeRecord();
        if (--rest > 0)
            return Options.Step;
        plan ??= Visit();
        if (plan.MoveNext())
            rest = plan.Current;
        else
            Quit();
        return Options.Step;
    }

    void MakeRecord()
    {
        hasRecord = true;
        if (IsRich)
            Veteran.Make(Game);
        if (IsPoor)
            (Record.gameMoney, Record.payMoney) = (0, 0);
    }

    /// <summary>Returns the steps of the visit. Each value is the number of frames to wait.</summary>
    IEnumerator<int> Visit()
    {
        while (!IsOnMap)
            yield return 1;
        yield return Opening;
        foreach (string name in way.Buttons)
        {
            if (!Buttons().TryGetValue(name, out var button))
            {
                story.WriteLine($"{Clock.RealTime:F2} gone {name}");
                yield break;
            }
            bool isChosen = button.What.GetComponent<Card>() is { Chosen: true };
            (int sight, int length) = (Eyes.Glance(), story.Length);
            Input.ReportPointer(button.Pixel);
            Input.ReportButton(PointerButton.Left, true);
            Input.ReportButton(PointerButton.Left, false);
            yield return Effect;
            while (!IsOnMap && !IsInBattle)
            {
                Begin();
                yield return 1;
            }
            if (IsInBattle && Eyes.Glance() != sight && Game.listBtnBack.Count == 0)
            {
                Escape();
                yield return Effect;
            }
            if (name == way.Buttons[^1] && !isChosen && Eyes.Glance() == sight && story.Length == length)
                story.Fault($"nothing follows {way}");
        }
        Found.AddRange(Buttons().Keys);
        for (int frames = 0; !Monkey.IsHome; frames += Opening)
        {
            if (frames > Return)
            {
                story.Fault($"no way back from {way}: {Game.gameCurState}, it reads {string.Join(" | ", Eyes.Read().Take(30))}");
                yield break;
            }
            Begin();
            Escape();
            yield return Opening;
        }
    }

    /// <summary>Clicks the prompt that starts a loaded battle.</summary>
    static void Begin()
    {
        if ((SceneObject.Find("Loading/TouchToPlay") ?? SceneObject.Find("NewZombies(Clone)/Ground")) is { } ready)
            Touching.Click(ready);
    }

    static void Escape()
    {
        Input.ReportKey(Key.Escape, true);
        Input.ReportKey(Key.Escape, false);
    }

    /// <summary>Returns the buttons by their path in the interface, with a number if several have the same path.</summary>
    static Dictionary<string, Eyes.Target> Buttons()
    {
        Dictionary<string, Eyes.Target> buttons = [];
        foreach (var target in Eyes.InReach().Where(static target => target.IsButton || target.What.GetComponent<MapMarker>() != null))
        {
            string name = PathOf(target.What.Transform);
            int number = 1;
            while (!buttons.TryAdd(number == 1 ? name : $"{name}#{number}", target))
                number++;
        }
        return buttons;
    }

    static string PathOf(Transform place) =>
        place.Parent is { } above && above.SceneObject.Name != "GuiManager" ? $"{PathOf(above)}/{place.SceneObject.Name}" : place.SceneObject.Name;
}
