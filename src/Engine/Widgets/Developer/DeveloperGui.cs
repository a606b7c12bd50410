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
        public string? DraggedWindow;
        public Vector2 DragOffset;
        public DeveloperOverlay? Overlay;
        public readonly Dictionary<string, Vector2> WindowCorners = [];
    }

    static readonly PerRun<State> state = new(() => new State());

    static Vector2 Pointer => new(Input.Pointer.X, UiRoot.WindowSize.Y - Input.Pointer.Y);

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
    public static Box Window(string title, Box initialArea)
    {
        const float titleHeight = 24;
        var current = state.Value;
        var corner = current.WindowCorners.GetValueOrDefault(title, new Vector2(initialArea.X, initialArea.Y));
        if (Contains(new Box(corner.X, corner.Y, initialArea.Width, titleHeight), Pointer) && Input.WasPressed(PointerButton.Left))
            (current.DraggedWindow, current.DragOffset) = (title, Pointer - corner);
        if (current.DraggedWindow == title)
            corner = Pointer - current.DragOffset;
        if (!Input.IsHeld(PointerButton.Left))
            current.DraggedWindow = null;
        current.WindowCorners[title] = corner;
        var box = initialArea with { X = corner.X, Y = corner.Y };
        Add(Kind.Box, box, "");
        Add(Kind.Text, new Box(box.X + 8, box.Y, box.Width - 16, titleHeight), title);
        return box;
    }

    /// <summary>Draws lines that the mouse wheel scrolls. The caller keeps the index of the first visible line.</summary>
    public static void Log(Box box, IReadOnlyList<string> lines, ref int firstLine)
    {
        const float lineHeight = 18;
        int visibleLines = (int)(box.Height / lineHeight);
        if (Contains(box, Pointer))
            firstLine -= (int)Input.Wheel * 3;
        firstLine = Math.Clamp(firstLine, 0, Math.Max(0, lines.Count - visibleLines));
        Add(Kind.Box, box, "");
        for (int i = 0; i < visibleLines && firstLine + i < lines.Count; i++)
            Add(Kind.Text, new Box(box.X + 8, box.Y + i * lineHeight, box.Width - 16, lineHeight), lines[firstLine + i]);
    }

    /// <summary>The controls of this frame, for <see cref="DeveloperOverlay"/>.</summary>
    internal static IReadOnlyList<Control> Current => state.Value.Frame == Clock.Frame ? state.Value.Controls : [];

    /// <summary>Whether the pointer is over a control of this or the last frame, or drags a window.</summary>
    internal static bool CapturesPointer
    {
        get
        {
            var current = state.Value;
            if (current.Frame < Clock.Frame - 1)
                return false;
            foreach (var control in current.Controls)
                if (control.Kind != Kind.Text && Contains(control.Box, Pointer))
                    return true;
            return current.DraggedWindow != null;
        }
    }

    static bool Contains(Box box, Vector2 point) =>
        point.X >= box.X && point.Y >= box.Y && point.X < box.Right && point.Y < box.Bottom;

    static void Add(Kind kind, Box box, string text, bool isHovered = false)
    {
        var current = state.Value;
        if (current.Frame != Clock.Frame)
            current.Controls.Clear();
        current.Frame = Clock.Frame;
        current.Controls.Add(new Control(kind, box, text, isHovered));
        if (current.Overlay.OrNull() == null)
            current.Overlay = DeveloperOverlay.Create();
    }
}
