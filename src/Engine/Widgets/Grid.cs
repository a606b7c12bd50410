using System.Numerics;

namespace Morvane.Engine;

/// <summary>Lays the active objects right below it into cells, row by row, or column by column.</summary>
public sealed class Grid : Component
{
    bool isLaidOut;

    /// <summary>Distance from cell to cell in units.</summary>
    public Vector2 Cell = new(100, 100);

    /// <summary>Fills columns first.</summary>
    public bool Downwards;

    /// <summary>How many go into a line before the next begins; 0 puts all into one.</summary>
    public int PerLine;

    /// <summary>Which point of the whole lies on the grid's place.</summary>
    public Pivot Pivot = Pivot.TopLeft;

    /// <summary>Inactive objects keep their cells.</summary>
    public bool KeepGaps;

    /// <summary>Lays them out now.</summary>
    public void Reposition()
    {
        isLaidOut = true;
        int count = 0;
        foreach (var child in Transform)
            count += Counts(child) ? 1 : 0;
        int perLine = PerLine > 0 ? PerLine : Math.Max(1, count);
        var (along, lines) = (Math.Min(count, perLine), (count + perLine - 1) / perLine);
        var cells = Downwards ? new Vector2(lines, along) : new Vector2(along, lines);
        // The middle of the first cell, so that the whole lies around its pivot.
        var share = Pivot.Share();
        var first = new Vector2(0.5f - share.X * cells.X, cells.Y * (1 - share.Y) - 0.5f) * Cell;
        int place = 0;
        foreach (var child in Transform)
        {
            if (!Counts(child))
                continue;
            var (line, step) = Math.DivRem(place++, perLine);
            var (x, y) = Downwards ? (line, step) : (step, line);
            child.LocalPosition = new Vector3(first.X + x * Cell.X, first.Y - y * Cell.Y, child.LocalPosition.Z);
        }
    }

    /// <summary>Lays them out before the frame is drawn.</summary>
    public void RepositionLater() => isLaidOut = false;

    bool Counts(Transform child) => !child.SceneObject.IsDestroyed && (KeepGaps || child.SceneObject.ActiveSelf);

    protected internal override void OnEnabled() => Reposition();

    protected internal override void OnLateFrame()
    {
        if (!isLaidOut)
            Reposition();
    }
}
