using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// A short game that clicks its way to a screen, checks whether the last button had an effect, lists the buttons that
/// are then visible, and returns to the map.
/// </summary>
sealed class ButtonSession(HostOptions options, RunLog log, ButtonPath path) : Host(options)
{
    /// <summary>Frames to wait until a screen has opened.</summary>
    const int OpeningFrames = 75;

    /// <summary>Frames to wait until a click has had its effect.</summary>
    const int EffectFrames = 45;

    /// <summary>Maximum number of frames for the return to the map.</summary>
    const int MaxReturnFrames = 2400;

    IEnumerator<int>? steps;
    int framesToWait;
    bool isPlayerPrepared;

    public bool IsRich { get; init; }

    public bool IsPoor { get; init; }

    public List<string> FoundButtons { get; } = [];

    public override Vector2 ScreenSize => Options.Size;

    static bool HasStarted => QSystem.IsInstanceValid() && SceneObject.FindFirst<QSystem>() != null;

    static bool IsOnMap => HasStarted && Game.gameCurState == GameState.GAME_STATE_MAP && LoadingManager.instance.IsFinished()
        && Clock.Frame > ControlMap2D.countFrameClick;

    static bool IsInBattle => HasStarted && Game is { isGameStarted: true, gameCurState: GameState.GAME_STATE_ACTION_PHRASE or GameState.GAME_STATE_IGM }
        && !CutSceneManager.isPlayingCutScene;

    protected override void Open() { }

    protected override void Show(ScreenshotRequest? screenshot) { }

    protected override void Close() { }

    protected override float ReadInput()
    {
        if (!isPlayerPrepared && HasStarted && Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME && Game.isDataLoadOK)
            PreparePlayer();
        if (--framesToWait > 0)
            return Options.FrameSeconds;
        steps ??= GetSteps();
        if (steps.MoveNext())
            framesToWait = steps.Current;
        else
            Quit();
        return Options.FrameSeconds;
    }

    void PreparePlayer()
    {
        isPlayerPrepared = true;
        if (IsRich)
            AdvancedPlayer.Create(Game);
        if (IsPoor)
            (Record.gameMoney, Record.payMoney) = (0, 0);
    }

    /// <summary>Returns the steps of the visit. Each value is the number of frames to wait.</summary>
    IEnumerator<int> GetSteps()
    {
        while (!IsOnMap)
            yield return 1;
        yield return OpeningFrames;
        foreach (string name in path.Buttons)
        {
            if (!FindButtons().TryGetValue(name, out var button))
            {
                log.WriteLine($"{Clock.RealTime:F2} missing-button {name}");
                yield break;
            }
            bool isSelected = button.SceneObject.GetComponent<Card>() is { Selected: true };
            (int screenHash, int lineCount) = (ScreenReader.GetScreenHash(), log.LineCount);
            Input.ReportPointer(button.Pixel);
            Input.ReportButton(PointerButton.Left, true);
            Input.ReportButton(PointerButton.Left, false);
            yield return EffectFrames;
            while (!IsOnMap && !IsInBattle)
            {
                StartLoadedBattle();
                yield return 1;
            }
            if (IsInBattle && ScreenReader.GetScreenHash() != screenHash && Game.listBtnBack.Count == 0)
            {
                PressEscape();
                yield return EffectFrames;
            }
            if (name == path.Buttons[^1] && !isSelected && ScreenReader.GetScreenHash() == screenHash && log.LineCount == lineCount)
                log.ReportFault($"no effect: {path}");
        }
        FoundButtons.AddRange(FindButtons().Keys);
        for (int frames = 0; !Monkey.IsMapOrBattleActive; frames += OpeningFrames)
        {
            if (frames > MaxReturnFrames)
            {
                log.ReportFault($"Escape does not lead back from {path}: {Game.gameCurState}, texts {string.Join(" | ", ScreenReader.ReadTexts().Take(30))}");
                yield break;
            }
            StartLoadedBattle();
            PressEscape();
            yield return OpeningFrames;
        }
    }

    /// <summary>Clicks the prompt that starts a loaded battle.</summary>
    static void StartLoadedBattle()
    {
        if ((SceneObject.Find("Loading/TouchToPlay") ?? SceneObject.Find("NewZombies(Clone)/Ground")) is { } ready)
            PointerEvents.Click(ready);
    }

    static void PressEscape()
    {
        Input.ReportKey(Key.Escape, true);
        Input.ReportKey(Key.Escape, false);
    }

    /// <summary>Returns the buttons by their path in the interface, with a number if several have the same path.</summary>
    static Dictionary<string, ScreenReader.Target> FindButtons()
    {
        Dictionary<string, ScreenReader.Target> buttons = [];
        foreach (var target in ScreenReader.FindClickable().Where(static target => target.IsButton || target.SceneObject.GetComponent<MapMarker>() != null))
        {
            string name = GetPath(target.SceneObject.Transform);
            int number = 1;
            while (!buttons.TryAdd(number == 1 ? name : $"{name}#{number}", target))
                number++;
        }
        return buttons;
    }

    static string GetPath(Transform transform) =>
        transform.Parent is { } parent && parent.SceneObject.Name != "GuiManager"
            ? $"{GetPath(parent)}/{transform.SceneObject.Name}"
            : transform.SceneObject.Name;
}
