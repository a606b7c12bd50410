using System.Numerics;

namespace Morvane.Engine;

/// <summary>Arranges its active direct children in a grid, row by row or column by column.</summary>
public sealed class Grid : Component
{
    bool isLaidOut;

    /// <summary>Size of a cell in units.</summary>
    public Vector2 Cell = new(100, 100);

    /// <summary>Whether to fill columns first.</summary>
    public bool Downwards;

    /// <summary>Number of cells per row, or per column if columns are filled first; 0 puts all into one.</summary>
    public int PerLine;

    /// <summary>The point of the whole grid that lies at the object's position.</summary>
    public Pivot Pivot = Pivot.TopLeft;

    /// <summary>Whether inactive children keep their cells.</summary>
    public bool KeepGaps;

    /// <summary>Arranges the children now.</summary>
    public void Reposition()
    {
        isLaidOut = true;
        int count = 0;
        foreach (var child in Transform)
            count += HasCell(child) ? 1 : 0;
        int perLine = PerLine > 0 ? PerLine : Math.Max(1, count);
        var (cellsPerLine, lines) = (Math.Min(count, perLine), (count + perLine - 1) / perLine);
        var cells = Downwards ? new Vector2(lines, cellsPerLine) : new Vector2(cellsPerLine, lines);
        // The centre of the first cell, so that the whole grid is placed by its pivot.
        var fraction = Pivot.ToFraction();
        var first = new Vector2(0.5f - fraction.X * cells.X, cells.Y * (1 - fraction.Y) - 0.5f) * Cell;
        int index = 0;
        foreach (var child in Transform)
        {
            if (!HasCell(child))
                continue;
            var (line, step) = Math.DivRem(index++, perLine);
            var (x, y) = Downwards ? (line, step) : (step, line);
            child.LocalPosition = new Vector3(first.X + x * Cell.X, first.Y - y * Cell.Y, child.LocalPosition.Z);
        }
    }

    /// <summary>Arranges the children before the frame is drawn.</summary>
    public void RepositionLater() => isLaidOut = false;

    bool HasCell(Transform child) => !child.SceneObject.IsDestroyed && (KeepGaps || child.SceneObject.ActiveSelf);

    protected internal override void OnEnabled() => Reposition();

    protected internal override void OnLateFrame()
    {
        if (!isLaidOut)
            Reposition();
    }
}
