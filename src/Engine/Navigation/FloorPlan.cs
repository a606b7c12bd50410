using System.Numerics;

namespace Morvane.Engine;

/// <summary>Measures a scene in columns: the heights at which an agent can stand, and what blocks it there.</summary>
sealed class FloorPlan
{
    /// <summary>The heights that a solid occupies in one column.</summary>
    /// <param name="Next">Index of the next solid in the same column; -1 if there is none.</param>
    readonly record struct Solid(float Low, float High, bool IsFloor, int Next);

    /// <summary>Least vertical component of the ground's normal. Steeper ground cannot be walked on.</summary>
    const float MinFloorNormalY = 0.7f;

    readonly List<Solid> solids = [];
    readonly int[] lastSolids;                            // by column: its last solid, which links to the others
    readonly List<float> floors = [];

    public required float HeadRoom { get; init; }
    public required float StepHeight { get; init; }
    public float CellSize { get; }
    public Vector2 Corner { get; }
    public int Width { get; }
    public int Depth { get; }

    /// <summary>Prepares an area, surrounded by empty columns.</summary>
    public FloorPlan(Vector3 low, Vector3 high, float cellSize)
    {
        CellSize = cellSize;
        Corner = new Vector2(low.X, low.Z) - new Vector2(cellSize);
        Width = (int)MathF.Ceiling((high.X - low.X) / cellSize) + 2;
        Depth = (int)MathF.Ceiling((high.Z - low.Z) / cellSize) + 2;
        lastSolids = new int[Width * Depth];
        Array.Fill(lastSolids, -1);
    }

    /// <summary>Adds a solid, extended by the clearance that an agent needs beside it.</summary>
    public void Add(in RoundedBox solid, bool isFloor, float clearance)
    {
        // In each column, a sphere is swept down and up to find the solid. It starts a metre outside.
        float topHeight = solid.High.Y + clearance + 1, length = topHeight - (solid.Low.Y - clearance - 1);
        var (x0, x1) = Range(solid.Low.X - clearance, solid.High.X + clearance, Corner.X, Width);
        var (z0, z1) = Range(solid.Low.Z - clearance, solid.High.Z + clearance, Corner.Y, Depth);
        for (int z = z0; z <= z1; z++)
            for (int x = x0; x <= x1; x++)
            {
                var top = new Vector3(Corner.X + (x + 0.5f) * CellSize, topHeight, Corner.Y + (z + 0.5f) * CellSize);
                if (!solid.Intersects(new Sweep(top, -Vector3.UnitY, clearance, length), out float down, out var normal))
                    continue;
                var bottom = top - new Vector3(0, length, 0);
                solid.Intersects(new Sweep(bottom, Vector3.UnitY, clearance, length), out float up, out _);
                solids.Add(new Solid(bottom.Y + up + clearance, topHeight - down - clearance,
                    isFloor && normal.Y >= MinFloorNormalY, lastSolids[x + z * Width]));
                lastSolids[x + z * Width] = solids.Count - 1;
            }
    }

    /// <summary>Returns the heights at which an agent can stand in a column. The next call reuses the list.</summary>
    public List<float> FindFloors(int column)
    {
        floors.Clear();
        for (int i = lastSolids[column]; i >= 0; i = solids[i].Next)
            if (solids[i].IsFloor)
            {
                float height = FindStepTop(column, solids[i].High);
                if (IsFree(column, height) && !floors.Exists(other => MathF.Abs(other - height) < StepHeight))
                    floors.Add(height);
            }
        return floors;
    }

    /// <summary>Returns the top of anything that is low enough to step on.</summary>
    float FindStepTop(int column, float height)
    {
        float top = height;
        for (int i = lastSolids[column]; i >= 0; i = solids[i].Next)
            if (solids[i].High > top && solids[i].High <= height + StepHeight)
                top = solids[i].High;
        return top;
    }

    bool IsFree(int column, float height)
    {
        for (int i = lastSolids[column]; i >= 0; i = solids[i].Next)
            if (solids[i].High > height + 0.01f && solids[i].Low < height + HeadRoom)
                return false;
        return true;
    }

    (int From, int To) Range(float low, float high, float corner, int count) =>
        (Math.Max((int)MathF.Floor((low - corner) / CellSize), 1), Math.Min((int)MathF.Floor((high - corner) / CellSize), count - 2));
}
