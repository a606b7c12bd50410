using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Finds paths over the floors. Cells near walls or with obstacles cost more, so that agents keep away from walls, and walk
/// around each other if the detour is not too long.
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
    /// Fills the list with the corners of a path, the end last. If the end cannot be reached, the path leads as
    /// close as possible, and the result is false.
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

    /// <summary>Whether the straight line between two cells meets no wall or obstacle.</summary>
    public bool IsFree(int here, int there) =>
        StraightCost(here, there, 0) < Vector3.Distance(floors.Center(here), floors.Center(there)) / floors.CellSize + 1;

    /// <summary>Whether the straight line between two cells meets no wall. Obstacles are ignored.</summary>
    public bool HasStraightPath(int here, int there) => StraightCost(here, there, 0) < float.PositiveInfinity;

    int Room(float radius) => (int)MathF.Ceiling(radius / floors.CellSize);

    /// <summary>Returns the cell that was reached, from which the path leads back to the start.</summary>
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
                continue;                           // a cheaper path to this cell has been found since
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

    /// <summary>The cost of one step onto a cell.</summary>
    float Price(int cell, int room) =>
        1 + (floors.Obstacles[cell] > 0 ? ThroughObstacle : 0) + (floors.Room[cell] < room ? BesideWall : 0);

    /// <summary>Distance in cells, with straight and diagonal steps.</summary>
    float Distance(int cell, int other)
    {
        var way = Vector3.Abs(floors.Center(cell) - floors.Center(other)) / floors.CellSize;
        return MathF.Max(way.X, way.Z) + (Diagonal - 1) * MathF.Min(way.X, way.Z);
    }

    /// <summary>The cost of the straight line between two cells; infinite if it meets a wall.</summary>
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
