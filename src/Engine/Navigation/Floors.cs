using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The cells on which an agent can stand, in the columns of a square grid. A column has one cell per walkable floor.
/// </summary>
sealed class Floors
{
    public const int None = -1, Directions = 8;

    static readonly (int X, int Z)[] ways = [(1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1)];

    readonly Vector2 corner;
    readonly float size, step;
    readonly int width, depth;
    readonly int[] first, steps;                    // by column: its first cell; by direction: offset to the next column

    /// <summary>Indexed by cell.</summary>
    readonly int[] columns;
    readonly Vector3[] centers;

    /// <summary>The neighbour of each cell in each direction. Stored because a path search reads thousands of them.</summary>
    readonly int[] neighbours;

    /// <summary>By cell: number of obstacles on it.</summary>
    public byte[] Obstacles { get; }

    /// <summary>By cell: distance in cells to the nearest place where no agent can stand.</summary>
    public byte[] Room { get; }

    public int Count => centers.Length;

    public float CellSize => size;

    public Floors(FloorPlan plan)
    {
        (corner, size, step, width, depth) = (plan.Corner, plan.CellSize, plan.StepHeight, plan.Width, plan.Depth);
        steps = Array.ConvertAll(ways, way => way.X + way.Z * width);
        first = new int[width * depth + 1];
        var found = new List<(int Column, float Height)>();
        for (int column = 0; column < width * depth; column++)
        {
            first[column] = found.Count;
            foreach (float height in plan.FindFloors(column))
                found.Add((column, height));
        }
        first[^1] = found.Count;
        columns = [.. found.Select(cell => cell.Column)];
        centers = [.. found.Select(cell => FindCenter(cell.Column, cell.Height))];
        neighbours = new int[Count * Directions];
        for (int cell = 0; cell < Count; cell++)
            for (int direction = 0; direction < Directions; direction++)    // needs no bounds check, because the outermost columns are empty
                neighbours[cell * Directions + direction] = Find(columns[cell] + steps[direction], centers[cell].Y, step);
        Obstacles = new byte[Count];
        Room = new byte[Count];
        MeasureClearance();
    }

    int Find(int column, float height, float reach)
    {
        int found = None;
        for (int cell = first[column]; cell < first[column + 1]; cell++)
            if (MathF.Abs(centers[cell].Y - height) <= reach)
                (found, reach) = (cell, MathF.Abs(centers[cell].Y - height));
        return found;
    }

    /// <summary>Returns the neighbour in one of eight directions, if it is at most one step height up or down.</summary>
    public int Next(int cell, int direction) => neighbours[cell * Directions + direction];

    /// <summary>Returns the neighbour if an agent can go there without cutting a corner.</summary>
    public int NextFree(int cell, int direction) =>
        (direction & 1) == 1 && (Next(cell, direction - 1) == None || Next(cell, (direction + 1) % Directions) == None)
            ? None
            : Next(cell, direction);

    /// <summary>Returns the cell below a point in the same or a neighbouring cell; none if an agent cannot go there.</summary>
    public int Walk(int cell, Vector3 point)
    {
        int x = (int)MathF.Floor((point.X - corner.X) / size) - columns[cell] % width;
        int z = (int)MathF.Floor((point.Z - corner.Y) / size) - columns[cell] / width;
        if (x == 0 && z == 0)
            return cell;
        int direction = Array.IndexOf(ways, (x, z));
        return direction < 0 ? None : NextFree(cell, direction);
    }

    public Vector3 Center(int cell) => centers[cell];

    Vector3 FindCenter(int column, float height) =>
        new(corner.X + (column % width + 0.5f) * size, height, corner.Y + (column / width + 0.5f) * size);

    /// <summary>A point on the ground of a cell. The height is interpolated across the edges of connected cells.</summary>
    public Vector3 Ground(int cell, Vector3 point)
    {
        var center = Center(cell);
        var (x, z) = ((point.X - center.X) / size, (point.Z - center.Z) / size);
        float height = center.Y;
        height += (Neighbour(x > 0 ? 0 : 4) - center.Y) * MathF.Abs(x) + (Neighbour(z > 0 ? 2 : 6) - center.Y) * MathF.Abs(z);
        return point with { Y = height };

        float Neighbour(int direction) => Next(cell, direction) is >= 0 and var next ? centers[next].Y : center.Y;
    }

    /// <summary>Returns the cell nearest to a point, within this distance.</summary>
    public int Nearest(Vector3 point, float reach)
    {
        for (float near = size; near < reach; near *= 4)            // small distances first, because most points are on the floor
            if (NearestWithin(point, near) is >= 0 and var cell)
                return cell;
        return NearestWithin(point, reach);
    }

    int NearestWithin(Vector3 point, float reach)
    {
        int found = None;
        float nearest = reach * reach;
        int rings = (int)MathF.Ceiling(reach / size) + 1;
        int x0 = (int)MathF.Floor((point.X - corner.X) / size), z0 = (int)MathF.Floor((point.Z - corner.Y) / size);
        for (int z = Math.Max(z0 - rings, 0); z <= Math.Min(z0 + rings, depth - 1); z++)
            for (int x = Math.Max(x0 - rings, 0); x <= Math.Min(x0 + rings, width - 1); x++)
                for (int cell = first[x + z * width]; cell < first[x + z * width + 1]; cell++)
                {
                    float distance = Vector3.DistanceSquared(Clamp(cell, point), point);
                    if (distance <= nearest)
                        (found, nearest) = (cell, distance);
                }
        return found;
    }

    /// <summary>Returns the point of a cell that is nearest to another point.</summary>
    public Vector3 Clamp(int cell, Vector3 point)
    {
        var center = Center(cell);
        float half = size * 0.499f;
        return new Vector3(Math.Clamp(point.X, center.X - half, center.X + half), center.Y,
            Math.Clamp(point.Z, center.Z - half, center.Z + half));
    }

    /// <summary>Adds (1) or removes (-1) an obstacle.</summary>
    public void ChangeOccupancy(Vector3 point, float radius, float height, int change)
    {
        int x0 = (int)MathF.Floor((point.X - corner.X) / size), z0 = (int)MathF.Floor((point.Z - corner.Y) / size);
        int reach = (int)MathF.Ceiling(radius / size);
        for (int z = Math.Max(z0 - reach, 0); z <= Math.Min(z0 + reach, depth - 1); z++)
            for (int x = Math.Max(x0 - reach, 0); x <= Math.Min(x0 + reach, width - 1); x++)
                for (int cell = first[x + z * width]; cell < first[x + z * width + 1]; cell++)
                {
                    var way = Center(cell) - point;
                    if (way.X * way.X + way.Z * way.Z <= radius * radius && MathF.Abs(way.Y) < height)
                        Obstacles[cell] = (byte)Math.Clamp(Obstacles[cell] + change, 0, byte.MaxValue);
                }
    }

    void MeasureClearance()
    {
        Array.Fill(Room, byte.MaxValue);
        var edge = new Queue<int>();
        for (int cell = 0; cell < Count; cell++)
            for (int direction = 0; direction < Directions; direction++)
                if (Next(cell, direction) == None)
                {
                    Room[cell] = 0;
                    edge.Enqueue(cell);
                    break;
                }
        while (edge.TryDequeue(out int cell))
            for (int direction = 0; direction < Directions; direction++)
                if (Next(cell, direction) is >= 0 and var next && Room[next] > Room[cell] + 1)
                {
                    Room[next] = (byte)(Room[cell] + 1);
                    edge.Enqueue(next);
                }
    }
}
