using System.Numerics;

namespace Morvane.Engine;

/// <summary>The player's input in this frame. Hosts and tests report it with the methods at the end.</summary>
public static class Input
{
    const int Buttons = 3;

    enum Kind { Pointer, Motion, Wheel, Typed, Key, Button }

    readonly record struct Report(Kind Kind, Vector2 Value = default, int Code = 0, bool Down = false, string Text = "");

    sealed class State
    {
        public readonly HashSet<Key> Held = [], Pressed = [], Released = [];
        public readonly bool[] ButtonHeld = new bool[Buttons], ButtonPressed = new bool[Buttons], ButtonReleased = new bool[Buttons];
        public readonly List<Touch> Touches = [];
        public readonly Queue<Report> PendingReports = new();
        public readonly System.Text.StringBuilder Typed = new();
        public Vector2 Pointer, PreviousPointer, Motion;
        public float Wheel;
        public bool Captured;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>In pixels from the lower left corner of the window.</summary>
    public static Vector2 Pointer => state.Value.Pointer;

    /// <summary>Mouse movement since the last frame, in the mouse's own units. Also counts while the mouse is captured.</summary>
    public static Vector2 Motion => state.Value.Motion;

    /// <summary>Notches of the wheel since the last frame; positive is away from the player.</summary>
    public static float Wheel => state.Value.Wheel;

    /// <summary>The left mouse button as a touch, from its press to its release. Empty while the mouse is captured.</summary>
    public static IReadOnlyList<Touch> Touches => state.Value.Touches;

    /// <summary>Text typed since the last frame.</summary>
    public static string Typed => state.Value.Typed.Length == 0 ? "" : state.Value.Typed.ToString();

    /// <summary>Whether the mouse pointer is hidden and only the mouse's movement counts.</summary>
    public static bool MouseCaptured
    {
        get => state.Value.Captured;
        set => state.Value.Captured = value;
    }

    public static bool AnyKeyPressed => state.Value.Pressed.Count > 0;

    public static bool IsHeld(Key key) => state.Value.Held.Contains(key);

    /// <summary>Whether either of the two Alt keys is held.</summary>
    public static bool IsAltHeld => IsHeld(Key.LeftAlt) || IsHeld(Key.RightAlt);

    public static bool WasPressed(Key key) => state.Value.Pressed.Contains(key);

    public static bool WasReleased(Key key) => state.Value.Released.Contains(key);

    public static bool IsHeld(PointerButton button) => state.Value.ButtonHeld[(int)button];

    public static bool WasPressed(PointerButton button) => state.Value.ButtonPressed[(int)button];

    public static bool WasReleased(PointerButton button) => state.Value.ButtonReleased[(int)button];

    /// <summary>Releases all keys and buttons, for example when the window loses the focus.</summary>
    public static void ReleaseAll()
    {
        foreach (var key in state.Value.Held.ToArray())
            ReportKey(key, false);
        for (int button = 0; button < Buttons; button++)
            if (state.Value.ButtonHeld[button])
                ReportButton((PointerButton)button, false);
    }

    /// <summary>Turns all reports since the last call into this frame's input. Hosts call it before each frame.</summary>
    internal static void BeginFrame()
    {
        var current = state.Value;
        current.Pressed.Clear();
        current.Released.Clear();
        Array.Clear(current.ButtonPressed);
        Array.Clear(current.ButtonReleased);
        current.Typed.Clear();
        (current.Motion, current.Wheel, current.PreviousPointer) = (default, 0, current.Pointer);
        // If a key is pressed and released within one frame, the release moves to the next, so that the press is not missed.
        while (current.PendingReports.TryPeek(out var report) && !IsReleaseOfNewPress(current, report))
            Apply(current, current.PendingReports.Dequeue());
        UpdateTouches(current);
    }

    /// <summary>Whether it releases a key or button that was pressed in this frame.</summary>
    static bool IsReleaseOfNewPress(State current, Report report) => !report.Down && report.Kind switch
    {
        Kind.Key => current.Pressed.Contains((Key)report.Code),
        Kind.Button => current.ButtonPressed[report.Code],
        _ => false,
    };

    static void Apply(State current, Report report)
    {
        switch (report.Kind)
        {
            case Kind.Pointer:
                current.Pointer = report.Value;
                break;
            case Kind.Motion:
                current.Motion += report.Value;
                break;
            case Kind.Wheel:
                current.Wheel += report.Value.X;
                break;
            case Kind.Typed:
                current.Typed.Append(report.Text);
                break;
            case Kind.Key:
                var key = (Key)report.Code;
                if (report.Down ? current.Held.Add(key) : current.Held.Remove(key))
                    (report.Down ? current.Pressed : current.Released).Add(key);
                break;
            case Kind.Button when current.ButtonHeld[report.Code] != report.Down:
                current.ButtonHeld[report.Code] = report.Down;
                (report.Down ? current.ButtonPressed : current.ButtonReleased)[report.Code] = true;
                break;
        }
    }

    static void UpdateTouches(State current)
    {
        current.Touches.Clear();
        int left = (int)PointerButton.Left;
        bool hasStarted = current.ButtonPressed[left], hasEnded = current.ButtonReleased[left];
        if (current.Captured || (!hasStarted && !hasEnded && !current.ButtonHeld[left]))
            return;
        var delta = hasStarted ? Vector2.Zero : current.Pointer - current.PreviousPointer;
        var phase = hasEnded ? TouchPhase.Ended : hasStarted ? TouchPhase.Began
            : delta != Vector2.Zero ? TouchPhase.Moved : TouchPhase.Stationary;
        current.Touches.Add(new Touch(0, current.Pointer, delta, phase));
    }

    public static void ReportPointer(Vector2 position) => state.Value.PendingReports.Enqueue(new(Kind.Pointer, position));

    public static void ReportMotion(Vector2 counts) => state.Value.PendingReports.Enqueue(new(Kind.Motion, counts));

    public static void ReportWheel(float notches) => state.Value.PendingReports.Enqueue(new(Kind.Wheel, new(notches, 0)));

    public static void ReportTyped(string text) => state.Value.PendingReports.Enqueue(new(Kind.Typed, Text: text));

    public static void ReportKey(Key key, bool down) =>
        state.Value.PendingReports.Enqueue(new(Kind.Key, Code: (int)key, Down: down));

    public static void ReportButton(PointerButton button, bool down) =>
        state.Value.PendingReports.Enqueue(new(Kind.Button, Code: (int)button, Down: down));
}
