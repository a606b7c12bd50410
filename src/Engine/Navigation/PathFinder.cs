using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Finds ways over the floors. Where it is narrow or somebody stands, a way costs more, so that walkers keep off walls and go
/// round each other if that is not too far.
/// </summary>
sealed class PathFinder(Floors floors)
{
    const float BesideWall = 0.7f, ThroughObstacle = 10;
    const float Diagonal = 1.41421356f;

    readonly float[] costs = new float[floors.Count];
    readonly int[] from = new int[floors.Count], reachedIn = new int[floors.Count];
    readonly PriorityQueue<int, float> open = new();
    readonly List<int> cells = [];
    int search;

    /// <summary>
    /// Fills the list with the corners of a way, the end last. When the end cannot be reached, the way leads as near as it
    /// can, and the answer is false.
    /// </summary>
    public bool Find(int start, int end, float radius, List<Vector3> corners)
    {
        corners.Clear();
        cells.Clear();
        int room = Room(radius);
        for (int cell = Search(start, end, room); cell != Floors.None; cell = from[cell])
            cells.Add(cell);
        cells.Reverse();
        for (int here = 0; here < cells.Count - 1;)
        {
            int next = here + 1;
            while (next + 1 < cells.Count
                && StraightCost(cells[here], cells[next + 1], room) <= costs[cells[next + 1]] - costs[cells[here]] + 0.01f)
                next++;
            corners.Add(floors.Center(cells[next]));
            here = next;
        }
        return cells[^1] == end;
    }

    /// <summary>Whether one can go straight from a cell to another without meeting a wall or an obstacle.</summary>
    public bool IsFree(int here, int there) =>
        StraightCost(here, there, 0) < Vector3.Distance(floors.Center(here), floors.Center(there)) / floors.CellSize + 1;

    /// <summary>Whether no wall is on the straight way between them, whoever may stand there.</summary>
    public bool IsOpen(int here, int there) => StraightCost(here, there, 0) < float.PositiveInfinity;

    int Room(float radius) => (int)MathF.Ceiling(radius / floors.CellSize);

    /// <summary>The cell that was reached, from which the way leads back to the start.</summary>
    int Search(int start, int end, int room)
    {
        search++;
        open.Clear();
        Reach(start, Floors.None, 0, end);
        int nearest = start;
        float distance = Distance(start, end);
        while (open.TryDequeue(out int cell, out float estimate))
        {
            if (cell == end)
                return end;
            float left = Distance(cell, end);
            if (estimate > costs[cell] + left + 0.001f)
                continue;                           // a cheaper way here was found since
            if (left < distance)
                (nearest, distance) = (cell, left);
            for (int direction = 0; direction < Floors.Directions; direction++)
            {
                int next = floors.NextFree(cell, direction);
                if (next == Floors.None)
                    continue;
                float cost = costs[cell] + ((direction & 1) == 1 ? Diagonal : 1) * Price(next, room);
                if (reachedIn[next] != search || cost < costs[next] - 0.001f)
                    Reach(next, cell, cost, end);
            }
        }
        return nearest;
    }

    void Reach(int cell, int before, float cost, int end)
    {
        (costs[cell], from[cell], reachedIn[cell]) = (cost, before, search);
        open.Enqueue(cell, cost + Distance(cell, end));
    }

    /// <summary>What one step onto a cell costs.</summary>
    float Price(int cell, int room) =>
        1 + (floors.Obstacles[cell] > 0 ? ThroughObstacle : 0) + (floors.Room[cell] < room ? BesideWall : 0);

    /// <summary>In cells, as the steps go.</summary>
    float Distance(int cell, int other)
    {
        var way = Vector3.Abs(floors.Center(cell) - floors.Center(other)) / floors.CellSize;
        return MathF.Max(way.X, way.Z) + (Diagonal - 1) * MathF.Min(way.X, way.Z);
    }

    /// <summary>What the straight way between two cells costs; endless if it is not free.</summary>
    float StraightCost(int here, int there, int room)
    {
        var start = floors.Center(here);
        var way = floors.Center(there) - start;
        float length = new Vector2(way.X, way.Z).Length() / floors.CellSize;
        int pieces = (int)MathF.Ceiling(length * 1.5f);
        float cost = 0;
        for (int i = 1, cell = here; i <= pieces; i++)
        {
            cell = floors.Walk(cell, start + way * ((float)i / pieces));
            if (cell == Floors.None)
                return float.PositiveInfinity;
            cost += length / pieces * Price(cell, room);
        }
        return cost;
    }
}
