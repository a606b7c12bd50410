using System.Numerics;
using SkiaSharp;

namespace Morvane.Engine;

/// <summary>The ambient light above the ground of a battle place, on a regular grid.</summary>
public sealed class LightProbes
{
    /// <summary>A stored value v (0 to 1) represents 4v² of light.</summary>
    public const float Range = 4;

    readonly Vector3[] light;
    readonly int columns, rows;
    readonly float left, near, width, length;

    /// <summary>Reads the probes from an image whose first row is the farthest. The area is given as x0, z0, x1, z1.</summary>
    public LightProbes(string file, float[] area)
    {
        if (area is not [var x0, var z0, var x1, var z1])
            throw new InvalidDataException("probe_area must have four numbers");
        (left, near, width, length) = (x0, z0, x1 - x0, z1 - z0);
        using var image = SKBitmap.Decode(file) ?? throw new InvalidDataException($"{file} is no picture");
        (columns, rows) = (image.Width, image.Height);
        light = new Vector3[columns * rows];
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                var pixel = image.GetPixel(column, rows - 1 - row);
                var value = new Vector3(pixel.Red, pixel.Green, pixel.Blue) / 255;
                light[row * columns + column] = value * value * Range;
            }
    }

    public Vector3 GetLight(Vector3 position)
    {
        float x = Math.Clamp((position.X - left) / width * (columns - 1), 0, columns - 1.001f);
        float z = Math.Clamp((position.Z - near) / length * (rows - 1), 0, rows - 1.001f);
        int column = (int)x, row = (int)z, first = row * columns + column;
        return Vector3.Lerp(
            Vector3.Lerp(light[first], light[first + 1], x - column),
            Vector3.Lerp(light[first + columns], light[first + columns + 1], x - column), z - row);
    }
}
