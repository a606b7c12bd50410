using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The cells on which an agent can stand, in the columns of a square grid. A column has one cell per walkable floor.
/// </summary>
sealed class Floors
{
    public const int None = -1, Directions = 8;

    static readonly (int X, int Z)[] directionOffsets = [(1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1)];

    readonly Vector2 corner;
    readonly float cellSize, stepHeight;
    readonly int width, depth;

    /// <summary>The first cell of each column, and one more entry for the end of the last column.</summary>
    readonly int[] firstCells;

    /// <summary>By direction: what to add to the index of a column for its neighbour.</summary>
    readonly int[] columnOffsets;

    /// <summary>By cell: the index of its column.</summary>
    readonly int[] columns;

    /// <summary>By cell: the centre of its floor.</summary>
    readonly Vector3[] centers;

    /// <summary>The neighbour of each cell in each direction. Stored because a path search reads thousands of them.</summary>
    readonly int[] neighbours;

    /// <summary>By cell: number of obstacles on it.</summary>
    public byte[] Obstacles { get; }

    /// <summary>By cell: distance in cells to the nearest place where no agent can stand.</summary>
    public byte[] Clearance { get; }

    public int Count => centers.Length;

    public float CellSize => cellSize;

    public Floors(FloorPlan plan)
    {
        (corner, cellSize, stepHeight, width, depth) = (plan.Corner, plan.CellSize, plan.StepHeight, plan.Width, plan.Depth);
        columnOffsets = Array.ConvertAll(directionOffsets, offset => offset.X + offset.Z * width);
        firstCells = new int[width * depth + 1];
        var found = new List<(int Column, float Height)>();
        for (int column = 0; column < width * depth; column++)
        {
            firstCells[column] = found.Count;
            foreach (float height in plan.FindFloors(column))
                found.Add((column, height));
        }
        firstCells[^1] = found.Count;
        columns = [.. found.Select(cell => cell.Column)];
        centers = [.. found.Select(cell => ComputeCenter(cell.Column, cell.Height))];
        neighbours = new int[Count * Directions];
        for (int cell = 0; cell < Count; cell++)
            for (int direction = 0; direction < Directions; direction++)    // needs no bounds check, because the outermost columns are empty
                neighbours[cell * Directions + direction] = FindCell(columns[cell] + columnOffsets[direction], centers[cell].Y, stepHeight);
        Obstacles = new byte[Count];
        Clearance = new byte[Count];
        MeasureClearance();
    }

    int FindCell(int column, float height, float maxDifference)
    {
        int found = None;
        for (int cell = firstCells[column]; cell < firstCells[column + 1]; cell++)
            if (MathF.Abs(centers[cell].Y - height) <= maxDifference)
                (found, maxDifference) = (cell, MathF.Abs(centers[cell].Y - height));
        return found;
    }

    /// <summary>Returns the neighbour in one of eight directions, if it is at most one step height up or down.</summary>
    public int GetNeighbour(int cell, int direction) => neighbours[cell * Directions + direction];

    /// <summary>Whether a direction leads to a corner of the cell. Directions 0, 2, 4 and 6 are x, z, -x and -z.</summary>
    public static bool IsDiagonal(int direction) => (direction & 1) == 1;

    /// <summary>Returns the neighbour if an agent can go there without cutting a corner.</summary>
    public int GetWalkableNeighbour(int cell, int direction) =>
        IsDiagonal(direction) && (GetNeighbour(cell, direction - 1) == None || GetNeighbour(cell, (direction + 1) % Directions) == None)
            ? None
            : GetNeighbour(cell, direction);

    /// <summary>Returns the cell below a point in the same or a neighbouring cell; none if an agent cannot go there.</summary>
    public int Walk(int cell, Vector3 point)
    {
        int x = (int)MathF.Floor((point.X - corner.X) / cellSize) - columns[cell] % width;
        int z = (int)MathF.Floor((point.Z - corner.Y) / cellSize) - columns[cell] / width;
        if (x == 0 && z == 0)
            return cell;
        int direction = Array.IndexOf(directionOffsets, (x, z));
        return direction < 0 ? None : GetWalkableNeighbour(cell, direction);
    }

    public Vector3 GetCenter(int cell) => centers[cell];

    Vector3 ComputeCenter(int column, float height) =>
        new(corner.X + (column % width + 0.5f) * cellSize, height, corner.Y + (column / width + 0.5f) * cellSize);

    /// <summary>A point on the ground of a cell. The height is interpolated across the edges of connected cells.</summary>
    public Vector3 GetGroundPoint(int cell, Vector3 point)
    {
        var center = GetCenter(cell);
        var (x, z) = ((point.X - center.X) / cellSize, (point.Z - center.Z) / cellSize);
        float height = center.Y;
        // Interpolates towards the neighbours on the nearer side along x and along z.
        height += (GetNeighbourHeight(x > 0 ? 0 : 4) - center.Y) * MathF.Abs(x) + (GetNeighbourHeight(z > 0 ? 2 : 6) - center.Y) * MathF.Abs(z);
        return point with { Y = height };

        float GetNeighbourHeight(int direction) => GetNeighbour(cell, direction) is >= 0 and var next ? centers[next].Y : center.Y;
    }

    /// <summary>Returns the cell nearest to a point, within this distance.</summary>
    public int FindNearest(Vector3 point, float maxDistance)
    {
        for (float distance = cellSize; distance < maxDistance; distance *= 4)            // small distances first, because most points are on the floor
            if (FindNearestWithin(point, distance) is >= 0 and var cell)
                return cell;
        return FindNearestWithin(point, maxDistance);
    }

    int FindNearestWithin(Vector3 point, float maxDistance)
    {
        int found = None;
        float nearest = maxDistance * maxDistance;
        int rings = (int)MathF.Ceiling(maxDistance / cellSize) + 1;
        int x0 = (int)MathF.Floor((point.X - corner.X) / cellSize), z0 = (int)MathF.Floor((point.Z - corner.Y) / cellSize);
        for (int z = Math.Max(z0 - rings, 0); z <= Math.Min(z0 + rings, depth - 1); z++)
            for (int x = Math.Max(x0 - rings, 0); x <= Math.Min(x0 + rings, width - 1); x++)
                for (int cell = firstCells[x + z * width]; cell < firstCells[x + z * width + 1]; cell++)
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
        var center = GetCenter(cell);
        float half = cellSize * 0.499f;                     // less than half a cell, so that rounding cannot lead into the next one
        return new Vector3(Math.Clamp(point.X, center.X - half, center.X + half), center.Y,
            Math.Clamp(point.Z, center.Z - half, center.Z + half));
    }

    /// <summary>Adds (1) or removes (-1) an obstacle.</summary>
    public void ChangeOccupancy(Vector3 point, float radius, float height, int change)
    {
        int x0 = (int)MathF.Floor((point.X - corner.X) / cellSize), z0 = (int)MathF.Floor((point.Z - corner.Y) / cellSize);
        int reach = (int)MathF.Ceiling(radius / cellSize);
        for (int z = Math.Max(z0 - reach, 0); z <= Math.Min(z0 + reach, depth - 1); z++)
            for (int x = Math.Max(x0 - reach, 0); x <= Math.Min(x0 + reach, width - 1); x++)
                for (int cell = firstCells[x + z * width]; cell < firstCells[x + z * width + 1]; cell++)
                {
                    var offset = GetCenter(cell) - point;
                    if (offset.X * offset.X + offset.Z * offset.Z <= radius * radius && MathF.Abs(offset.Y) < height)
                        Obstacles[cell] = (byte)Math.Clamp(Obstacles[cell] + change, 0, byte.MaxValue);
                }
    }

    void MeasureClearance()
    {
        Array.Fill(Clearance, byte.MaxValue);
        var queue = new Queue<int>();
        for (int cell = 0; cell < Count; cell++)
            for (int direction = 0; direction < Directions; direction++)
                if (GetNeighbour(cell, direction) == None)
                {
                    Clearance[cell] = 0;
                    queue.Enqueue(cell);
                    break;
                }
        while (queue.TryDequeue(out int cell))
            for (int direction = 0; direction < Directions; direction++)
                if (GetNeighbour(cell, direction) is >= 0 and var next && Clearance[next] > Clearance[cell] + 1)
                {
                    Clearance[next] = (byte)(Clearance[cell] + 1);
                    queue.Enqueue(next);
                }
    }
}
