using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Immediate-mode controls for developer tools: code calls them in each frame in which they should appear. Positions are in
/// pixels from the top left corner of the window. The controls cover everything else and block the pointer there.
/// </summary>
public static class DeveloperGui
{
    internal enum Kind { Box, Text, Button }

    internal readonly record struct Control(Kind Kind, Box Box, string Text, bool IsHovered);

    sealed class State
    {
        public readonly List<Control> Controls = [];
        public int Frame = -1;
        public string? Held;
        public Vector2 Grip;
        public DeveloperSheet? Sheet;
        public readonly Dictionary<string, Vector2> Windows = [];
    }

    static readonly PerRun<State> state = new(() => new State());

    static Vector2 Pointer => new(Input.Pointer.X, UiRoot.Pixels.Y - Input.Pointer.Y);

    public static void Label(Box box, string text) => Add(Kind.Text, box, text);

    /// <summary>Returns true in the frame in which it is clicked.</summary>
    public static bool Button(Box box, string text)
    {
        bool isOver = Contains(box, Pointer);
        Add(Kind.Button, box, text, isOver);
        return isOver && Input.WasPressed(PointerButton.Left);
    }

    /// <summary>
    /// Draws a window that can be dragged by its top edge. Returns its current area, in which to place the content.
    /// </summary>
    public static Box Window(string title, Box start)
    {
        const float edge = 24;
        var now = state.Value;
        var corner = now.Windows.GetValueOrDefault(title, new Vector2(start.X, start.Y));
        if (Contains(new Box(corner.X, corner.Y, start.Width, edge), Pointer) && Input.WasPressed(PointerButton.Left))
            (now.Held, now.Grip) = (title, Pointer - corner);
        if (now.Held == title)
            corner = Pointer - now.Grip;
        if (!Input.IsHeld(PointerButton.Left))
            now.Held = null;
        now.Windows[title] = corner;
        var box = start with { X = corner.X, Y = corner.Y };
        Add(Kind.Box, box, "");
        Add(Kind.Text, new Box(box.X + 8, box.Y, box.Width - 16, edge), title);
        return box;
    }

    /// <summary>Draws lines that the mouse wheel scrolls. The caller keeps the index of the first visible line.</summary>
    public static void Log(Box box, IReadOnlyList<string> lines, ref int first)
    {
        const float height = 18;
        int room = (int)(box.Height / height);
        if (Contains(box, Pointer))
            first -= (int)Input.Wheel * 3;
        first = Math.Clamp(first, 0, Math.Max(0, lines.Count - room));
        Add(Kind.Box, box, "");
        for (int i = 0; i < room && first + i < lines.Count; i++)
            Add(Kind.Text, new Box(box.X + 8, box.Y + i * height, box.Width - 16, height), lines[first + i]);
    }

    /// <summary>The controls of this frame, for <see cref="DeveloperSheet"/>.</summary>
    internal static IReadOnlyList<Control> Current => state.Value.Frame == Clock.Frame ? state.Value.Controls : [];

    /// <summary>Whether the pointer is over a control of this or the last frame, or drags a window.</summary>
    internal static bool HasPointer
    {
        get
        {
            var now = state.Value;
            if (now.Frame < Clock.Frame - 1)
                return false;
            foreach (var control in now.Controls)
                if (control.Kind != Kind.Text && Contains(control.Box, Pointer))
                    return true;
            return now.Held != null;
        }
    }

    static bool Contains(Box box, Vector2 place) =>
        place.X >= box.X && place.Y >= box.Y && place.X < box.Right && place.Y < box.Bottom;

    static void Add(Kind kind, Box box, string text, bool isHovered = false)
    {
        var now = state.Value;
        if (now.Frame != Clock.Frame)
            now.Controls.Clear();
        now.Frame = Clock.Frame;
        now.Controls.Add(new Control(kind, box, text, isHovered));
        if (now.Sheet.OrNull() == null)
            now.Sheet = DeveloperSheet.Make();
    }
}
