using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Clicks, drags, scrolls and types at random, and prefers objects that it has rarely clicked. It is
/// a host, so that the game cannot stop it.
/// </summary>
/// <param name="clickStatistics">Click counts, by the name of the clicked object.</param>
/// <param name="maxSeconds">Seconds after which it quits, if the game has not ended before.</param>
sealed partial class Monkey(HostOptions options, RunLog log, Dictionary<string, ClickStatistics> clickStatistics, float maxSeconds) : Host(options)
{
    /// <summary>Frames to wait before checking whether a click had an effect.</summary>
    const int EffectFrames = 8;

    /// <summary>
    /// Number of entries for Escape at the end of the list of keys, which make it more
    /// likely than others. Battles ignore them.
    /// </summary>
    const int EscapeEntries = 20;

    static readonly Key[] keys =
    [
        .. Enum.GetValues<Key>().Where(static key => key != Key.None),
        .. Enumerable.Repeat(Key.Enter, 10), .. Enumerable.Repeat(Key.Escape, EscapeEntries),
    ];

    /// <summary>The keys that have a function in a battle.</summary>
    static readonly Key[] battleKeys = [Key.R, Key.Q, Key.G, Key.F, Key.E, Key.Tab, Key.B, Key.LeftAlt, Key.Space, Key.Enter, Key.D1, Key.D2];

    static readonly MissionType[] trials = [MissionType.CrossbowEventTrialTarget, MissionType.CrossbowEventTrialZombie, MissionType.CrossbowEventTrialBullseye];

    static readonly string[] texts = ["Ann", "1", "999999999999", "-1", "ÄÖ ß", "😀", "';--", "[b]", "{0}", new('W', 60)];

    readonly Random random = new(options.Seed!.Value);
    readonly Queue<Action> plannedInput = new();
    int framesToWait;
    bool isFocusLost, hasAutomaticPlayer;

    /// <summary>Called every frame.</summary>
    public Action? OnFrameStart;

    public float Seconds { get; private set; }

    public override Vector2 ScreenSize => Options.Size;

    protected override void Open() { }

    protected override void Show(ScreenshotRequest? screenshot) { }

    protected override void Close() { }

    protected override float ReadInput()
    {
        OnFrameStart?.Invoke();
        Seconds += Options.FrameSeconds;
        CheckProgress();
        if (plannedInput.TryDequeue(out var next))
            next();
        else if (--framesToWait <= 0)
            ChooseInput();
        if (Seconds > maxSeconds)
            EndSession();
        return Options.FrameSeconds;
    }

    void EndSession()
    {
        if (random.Next(3) == 0)
        {
            TraceEvent("crashes");
            throw new SimulatedCrash();
        }
        TraceEvent("closes-window");
        Quit();
    }

    void ChooseInput()
    {
        framesToWait = random.Next(10) == 0 ? 1 : random.Next(1, (int)(0.8f / Options.FrameSeconds));
        if (isFocusLost || (IsBattleOver && random.Next(8) == 0))
            ChangeFocus();                          // many players switch to another window until the result is shown
        else if (IsLost)
            SearchExit();
        else if (PrefersTrial && CanStartBattle && random.Next(4) == 0)
            StartTrial();
        else if (Input.MouseCaptured)
            Fight();
        else
            switch (random.Next(100))
            {
                case < 72: ClickSomething(); break;
                case < 77: ClickAnywhere(); break;
                case < 84: Drag(); break;
                case < 87: ScrollWheel(); break;
                case < 97: PressKey(keys[random.Next(keys.Length)]); break;
                case < 99: TypeText(); break;
                default: ChangeFocus(); break;
            }
    }

    void StartTrial()
    {
        var game = trials[random.Next(trials.Length)];
        TraceEvent("starts-trial", $"{game}");
        ((CrossbowMode)BattleMode.Of(game)).Start(random.Next(1, 4));
    }

    void ClickSomething()
    {
        var targets = ScreenReader.FindClickable();
        if (targets.Count == 0)
            return;
        // Clicks the least clicked of three random targets.
        var target = targets[random.Next(targets.Count)];
        for (int i = 0; i < 2; i++)
            if (targets[random.Next(targets.Count)] is var candidate && GetClickCount(candidate) < GetClickCount(target))
                target = candidate;
        Click(target);
    }

    int GetClickCount(ScreenReader.Target target) => clickStatistics.GetValueOrDefault(target.Name)?.Clicks ?? 0;

    void Click(ScreenReader.Target target)
    {
        string name = target.Name;
        TraceEvent("clicks", name);
        if (!clickStatistics.TryGetValue(name, out var statistics))
            clickStatistics[name] = statistics = new ClickStatistics();
        statistics.Clicks++;
        int screenHash = ScreenReader.GetScreenHash(), lineCount = log.LineCount;
        Click(target.Pixel);
        if (random.Next(8) == 0)
            Click(target.Pixel);
        if (!target.IsButton)
        {
            statistics.Effects++;
            return;
        }
        for (int frame = 0; frame < EffectFrames; frame++)
            plannedInput.Enqueue(static () => { });
        plannedInput.Enqueue(() => statistics.Effects += log.LineCount != lineCount || ScreenReader.GetScreenHash() != screenHash ? 1 : 0);
    }

    static void Click(Vector2 pixel)
    {
        Input.ReportPointer(pixel);
        Input.ReportButton(PointerButton.Left, true);
        Input.ReportButton(PointerButton.Left, false);
    }

    Vector2 RandomPosition => ScreenSize * new Vector2(random.NextSingle(), random.NextSingle());

    void ClickAnywhere()
    {
        var position = RandomPosition;
        TraceEvent("clicks-at", $"{position.X:F0},{position.Y:F0} {PointerEvents.FindAt(position)}");
        Click(position);
    }

    void Drag()
    {
        var targets = ScreenReader.FindClickable();
        var (from, to) = (targets.Count > 0 && random.Next(3) > 0 ? targets[random.Next(targets.Count)].Pixel : RandomPosition, RandomPosition);
        TraceEvent("drags", $"{from.X:F0},{from.Y:F0} to {to.X:F0},{to.Y:F0} {PointerEvents.FindAt(from)}");
        Input.ReportPointer(from);
        Input.ReportButton(PointerButton.Left, true);
        int steps = random.Next(2, 12);
        for (int step = 1; step <= steps; step++)
        {
            var position = Vector2.Lerp(from, to, (float)step / steps);
            plannedInput.Enqueue(() => Input.ReportPointer(position));
        }
        plannedInput.Enqueue(static () => Input.ReportButton(PointerButton.Left, false));
    }

    void ScrollWheel()
    {
        var position = RandomPosition;
        int notches = random.Next(-5, 6);
        TraceEvent("scrolls", $"{notches} at {position.X:F0},{position.Y:F0}");
        Input.ReportPointer(position);
        Input.ReportWheel(notches);
    }

    void PressKey(Key key)
    {
        TraceEvent("presses", $"{key}");
        Input.ReportKey(key, true);
        for (int frame = random.Next(12); frame > 0; frame--)
            plannedInput.Enqueue(static () => { });
        plannedInput.Enqueue(() => Input.ReportKey(key, false));
    }

    void TypeText()
    {
        string text = texts[random.Next(texts.Length)];
        TraceEvent("types", text);
        Input.ReportTyped(text);
    }

    /// <summary>Simulates switching to another window and back.</summary>
    void ChangeFocus()
    {
        isFocusLost = !isFocusLost;
        TraceEvent("focus", isFocusLost ? "lost" : "back");
        if (isFocusLost)
            Input.ReleaseAll();
        GameLoop.NotifyFocus(!isFocusLost);
        GameLoop.NotifyPause(isFocusLost);
        framesToWait *= isFocusLost ? random.Next(1, 20) : 1;
    }

    /// <summary>In most battles the automatic player helps, so that some are won.</summary>
    void Fight()
    {
        if (!hasAutomaticPlayer && random.Next(4) > 0 && QSystem.IsInstanceValid())
        {
            TraceEvent("enables-auto-play");
            Game.autoPlay.isAutoPlayBattle = true;
        }
        hasAutomaticPlayer = true;
        switch (random.Next(400))
        {
            case < 150:
                Input.ReportMotion(new Vector2(random.Next(-300, 300), random.Next(-60, 60)));
                break;
            case < 250:
                var button = (PointerButton)random.Next(3);
                TraceEvent("fires", $"{button}");
                Input.ReportButton(button, true);
                for (int frame = random.Next(30); frame > 0; frame--)
                    plannedInput.Enqueue(static () => { });
                plannedInput.Enqueue(() => Input.ReportButton(button, false));
                break;
            case < 254:
                ChangeFocus();
                break;
            case < 256:
                PressKey(Key.Escape);
                break;
            case < 270:
                PressKey(keys[random.Next(keys.Length - EscapeEntries)]);
                break;
            case < 330:
                PressKey(battleKeys[random.Next(battleKeys.Length)]);
                break;
        }
    }

    static void TraceEvent(string eventName, string details = "") => Trace.Event(eventName, $"{details}");
}
