using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Finds paths over the floors. Cells near walls or with obstacles cost more, so that agents keep away from walls, and walk
/// around each other if the detour is not too long.
/// </summary>
sealed class PathFinder(Floors floors)
{
    const float WallCost = 0.7f, ObstacleCost = 10;
    const float DiagonalLength = 1.41421356f;

    readonly float[] costs = new float[floors.Count];
    readonly int[] previousCells = new int[floors.Count], searchNumbers = new int[floors.Count];
    readonly PriorityQueue<int, float> open = new();
    readonly List<int> cells = [];
    int searchNumber;

    /// <summary>
    /// Fills the list with the corners of a path, the end last. If the end cannot be reached, the path leads as
    /// close as possible, and the result is false.
    /// </summary>
    public bool Find(int start, int end, float radius, List<Vector3> corners)
    {
        corners.Clear();
        cells.Clear();
        int clearance = GetClearance(radius);
        for (int cell = Search(start, end, clearance); cell != Floors.None; cell = previousCells[cell])
            cells.Add(cell);
        cells.Reverse();
        for (int current = 0; current < cells.Count - 1;)
        {
            int next = current + 1;
            while (next + 1 < cells.Count
                && GetStraightCost(cells[current], cells[next + 1], clearance) <= costs[cells[next + 1]] - costs[cells[current]] + 0.01f)
                next++;
            corners.Add(floors.GetCenter(cells[next]));
            current = next;
        }
        return cells[^1] == end;
    }

    /// <summary>
    /// Whether the straight line between two cells meets no wall or obstacle. Without them the cost is the distance in cells, and
    /// a single step over an obstacle adds more than 1.
    /// </summary>
    public bool HasFreePath(int fromCell, int toCell) =>
        GetStraightCost(fromCell, toCell, 0) < Vector3.Distance(floors.GetCenter(fromCell), floors.GetCenter(toCell)) / floors.CellSize + 1;

    /// <summary>Whether the straight line between two cells meets no wall. Obstacles are ignored.</summary>
    public bool HasStraightPath(int fromCell, int toCell) => GetStraightCost(fromCell, toCell, 0) < float.PositiveInfinity;

    int GetClearance(float radius) => (int)MathF.Ceiling(radius / floors.CellSize);

    /// <summary>Returns the cell that was reached, from which the path leads back to the start.</summary>
    int Search(int start, int end, int clearance)
    {
        searchNumber++;
        open.Clear();
        AddCell(start, Floors.None, 0, end);
        int nearest = start;
        float nearestDistance = EstimateDistance(start, end);
        while (open.TryDequeue(out int cell, out float estimate))
        {
            if (cell == end)
                return end;
            float remaining = EstimateDistance(cell, end);
            if (estimate > costs[cell] + remaining + 0.001f)
                continue;                           // a cheaper path to this cell has been found since
            if (remaining < nearestDistance)
                (nearest, nearestDistance) = (cell, remaining);
            for (int direction = 0; direction < Floors.Directions; direction++)
            {
                int next = floors.GetWalkableNeighbour(cell, direction);
                if (next == Floors.None)
                    continue;
                float cost = costs[cell] + (Floors.IsDiagonal(direction) ? DiagonalLength : 1) * GetStepCost(next, clearance);
                if (searchNumbers[next] != searchNumber || cost < costs[next] - 0.001f)
                    AddCell(next, cell, cost, end);
            }
        }
        return nearest;
    }

    void AddCell(int cell, int previous, float cost, int end)
    {
        (costs[cell], previousCells[cell], searchNumbers[cell]) = (cost, previous, searchNumber);
        open.Enqueue(cell, cost + EstimateDistance(cell, end));
    }

    /// <summary>The cost of one step onto a cell.</summary>
    float GetStepCost(int cell, int clearance) =>
        1 + (floors.Obstacles[cell] > 0 ? ObstacleCost : 0) + (floors.Clearance[cell] < clearance ? WallCost : 0);

    /// <summary>Distance in cells, with straight and diagonal steps.</summary>
    float EstimateDistance(int cell, int other)
    {
        var offset = Vector3.Abs(floors.GetCenter(cell) - floors.GetCenter(other)) / floors.CellSize;
        return MathF.Max(offset.X, offset.Z) + (DiagonalLength - 1) * MathF.Min(offset.X, offset.Z);
    }

    /// <summary>The cost of the straight line between two cells; infinite if it meets a wall.</summary>
    float GetStraightCost(int fromCell, int toCell, int clearance)
    {
        var start = floors.GetCenter(fromCell);
        var offset = floors.GetCenter(toCell) - start;
        float length = new Vector2(offset.X, offset.Z).Length() / floors.CellSize;
        int steps = (int)MathF.Ceiling(length * 1.5f);
        float cost = 0;
        for (int i = 1, cell = fromCell; i <= steps; i++)
        {
            cell = floors.Walk(cell, start + offset * ((float)i / steps));
            if (cell == Floors.None)
                return float.PositiveInfinity;
            cost += length / steps * GetStepCost(cell, clearance);
        }
        return cost;
    }
}
