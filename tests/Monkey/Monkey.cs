using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Clicks, drags, scrolls and types at random, and prefers objects that it has rarely clicked. It is
/// a host, so that the game cannot stop it.
/// </summary>
/// <param name="deeds">Click counts, by the name of the clicked object.</param>
/// <param name="patience">Seconds after which it quits, if the game has not ended before.</param>
sealed partial class Monkey(HostOptions options, Story story, Dictionary<string, Deed> deeds, float patience) : Host(options)
{
    /// <summary>Frames to wait before checking whether a click had an effect.</summary>
    const int Effect = 8;

    /// <summary>
    /// Number of entries for Escape at the end of the list of keys, which make it more
    /// likely than others. Battles ignore them.
    /// </summary>
    const int Escapes = 20;

    static readonly Key[] keys =
    [
        .. Enum.GetValues<Key>().Where(static key => key != Key.None),
        .. Enumerable.Repeat(Key.Enter, 10), .. Enumerable.Repeat(Key.Escape, Escapes),
    ];

    /// <summary>The keys that have a function in a battle.</summary>
    static readonly Key[] battleKeys = [Key.R, Key.Q, Key.G, Key.F, Key.E, Key.Tab, Key.B, Key.LeftAlt, Key.Space, Key.Enter, Key.D1, Key.D2];

    static readonly MissionType[] trials = [MissionType.CrossbowEventTrialTarget, MissionType.CrossbowEventTrialZombie, MissionType.CrossbowEventTrialBullseye];

    static readonly string[] words = ["Ann", "1", "999999999999", "-1", "ÄÖ ß", "😀", "';--", "[b]", "{0}", new('W', 60)];

    readonly Random chance = new(options.Seed!.Value);
    readonly Queue<Action> plan = new();
    int rest;
    bool isAway, hasHelp;

    /// <summary>Called every frame.</summary>
    public Action? Alive;

    public float Seconds { get; private set; }

    public override Vector2 ScreenSize => Options.Size;

    protected override void Open() { }

    protected override void Show(ScreenshotRequest? picture) { }

    protected override void Close() { }

    protected override float ReadInput()
    {
        Alive?.Invoke();
        Seconds += Options.Step;
        LookAround();
        if (plan.TryDequeue(out var next))
            next();
        else if (--rest <= 0)
            Act();
        if (Seconds > patience)
            Leave();
        return Options.Step;
    }

    void Leave()
    {
        if (chance.Next(3) == 0)
        {
            Tell("breaks-off");
            throw new BreakOff();
        }
        Tell("closes-window");
        Quit();
    }

    void Act()
    {
        rest = chance.Next(10) == 0 ? 1 : chance.Next(1, (int)(0.8f / Options.Step));
        if (isAway || (IsBattleOver && chance.Next(8) == 0))
            ChangeFocus();                          // many players switch to another window until the result is shown
        else if (IsLost)
            SearchWayOut();
        else if (LikesTrial && MayBeginBattle && chance.Next(4) == 0)
            BeginTrial();
        else if (Input.MouseCaptured)
            Fight();
        else
            switch (chance.Next(100))
            {
                case < 72: ClickSomething(); break;
                case < 77: ClickAnywhere(); break;
                case < 84: Drag(); break;
                case < 87: Turn(); break;
                case < 97: Strike(keys[chance.Next(keys.Length)]); break;
                case < 99: Type(); break;
                default: ChangeFocus(); break;
            }
    }

    void BeginTrial()
    {
        var game = trials[chance.Next(trials.Length)];
        Tell("begins", $"{game}");
        ((CrossbowMode)BattleMode.Of(game)).Start(chance.Next(1, 4));
    }

    void ClickSomething()
    {
        var targets = Eyes.InReach();
        if (targets.Count == 0)
            return;
        // Clicks the least clicked of three random targets.
        var target = targets[chance.Next(targets.Count)];
        for (int other = 0; other < 2; other++)
            if (targets[chance.Next(targets.Count)] is var rival && CountOf(rival) < CountOf(target))
                target = rival;
        Click(target);
    }

    int CountOf(Eyes.Target target) => deeds.GetValueOrDefault(target.Name)?.Clicks ?? 0;

    void Click(Eyes.Target target)
    {
        string name = target.Name;
        Tell("clicks", name);
        if (!deeds.TryGetValue(name, out var deed))
            deeds[name] = deed = new Deed();
        deed.Clicks++;
        int before = Eyes.Glance(), length = story.Length;
        Click(target.Pixel);
        if (chance.Next(8) == 0)
            Click(target.Pixel);
        if (!target.IsButton)
        {
            deed.Effects++;
            return;
        }
        for (int frame = 0; frame < Effect; frame++)
            plan.Enqueue(static () => { });
        plan.Enqueue(() => deed.Effects += story.Length != length || Eyes.Glance() != before ? 1 : 0);
    }

    static void Click(Vector2 pixel)
    {
        Input.ReportPointer(pixel);
        Input.ReportButton(PointerButton.Left, true);
        Input.ReportButton(PointerButton.Left, false);
    }

    Vector2 Anywhere => ScreenSize * new Vector2(chance.NextSingle(), chance.NextSingle());

    void ClickAnywhere()
    {
        var place = Anywhere;
        Tell("clicks-at", $"{place.X:F0},{place.Y:F0} {Touching.At(place)}");
        Click(place);
    }

    void Drag()
    {
        var targets = Eyes.InReach();
        var (from, to) = (targets.Count > 0 && chance.Next(3) > 0 ? targets[chance.Next(targets.Count)].Pixel : Anywhere, Anywhere);
        Tell("drags", $"{from.X:F0},{from.Y:F0} to {to.X:F0},{to.Y:F0} {Touching.At(from)}");
        Input.ReportPointer(from);
        Input.ReportButton(PointerButton.Left, true);
        int steps = chance.Next(2, 12);
        for (int step = 1; step <= steps; step++)
        {
            var place = Vector2.Lerp(from, to, (float)step / steps);
            plan.Enqueue(() => Input.ReportPointer(place));
        }
        plan.Enqueue(static () => Input.ReportButton(PointerButton.Left, false));
    }

    void Turn()
    {
        var place = Anywhere;
        int notches = chance.Next(-5, 6);
        Tell("wheels", $"{notches} at {place.X:F0},{place.Y:F0}");
        Input.ReportPointer(place);
        Input.ReportWheel(notches);
    }

    void Strike(Key key)
    {
        Tell("strikes", $"{key}");
        Input.ReportKey(key, true);
        for (int frame = chance.Next(12); frame > 0; frame--)
            plan.Enqueue(static () => { });
        plan.Enqueue(() => Input.ReportKey(key, false));
    }

    void Type()
    {
        string word = words[chance.Next(words.Length)];
        Tell("types", word);
        Input.ReportTyped(word);
    }

    /// <summary>Simulates switching to another window and back.</summary>
    void ChangeFocus()
    {
        isAway = !isAway;
        Tell("focus", isAway ? "lost" : "back");
        if (isAway)
            Input.ReleaseAll();
        GameLoop.NotifyFocus(!isAway);
        GameLoop.NotifyPause(isAway);
        rest *= isAway ? chance.Next(1, 20) : 1;
    }

    /// <summary>In most battles the automatic player helps, so that some are won.</summary>
    void Fight()
    {
        if (!hasHelp && chance.Next(4) > 0 && QSystem.IsInstanceValid())
        {
            Tell("has-help");
            Game.autoPlay.isAutoPlayBattle = true;
        }
        hasHelp = true;
        switch (chance.Next(400))
        {
            case < 150:
                Input.ReportMotion(new Vector2(chance.Next(-300, 300), chance.Next(-60, 60)));
                break;
            case < 250:
                var button = (PointerButton)chance.Next(3);
                Tell("fires", $"{button}");
                Input.ReportButton(button, true);
                for (int frame = chance.Next(30); frame > 0; frame--)
                    plan.Enqueue(static () => { });
                plan.Enqueue(() => Input.ReportButton(button, false));
                break;
            case < 254:
                ChangeFocus();
                break;
            case < 256:
                Strike(Key.Escape);
                break;
            case < 270:
                Strike(keys[chance.Next(keys.Length - Escapes)]);
                break;
            case < 330:
                Strike(battleKeys[chance.Next(battleKeys.Length)]);
                break;
        }
    }

    static void Tell(string what, string details = "") => Trace.Event(what, $"{details}");
}
