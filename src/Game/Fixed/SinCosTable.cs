namespace GFramework;

/// <summary>Tables of sine and cosine in steps of a tenth of a degree, for code that needs very many values.</summary>
public static class SinCosTable
{
    public const int TABLE_SIZE = 3600;
    public const float TABLE_CONSTANT = TABLE_SIZE / MathF.Tau;

    static readonly float[] sinTable = Build(MathF.Sin), cosTable = Build(MathF.Cos);

    static float[] Build(Func<float, float> function) => [.. Enumerable.Range(0, TABLE_SIZE).Select(step => function(step / TABLE_CONSTANT))];

    public static float Sin(float radians) => sinTable[Place(radians)];

    public static float Cos(float radians) => cosTable[Place(radians)];

    static int Place(float radians) => ((int)(radians * TABLE_CONSTANT) % TABLE_SIZE + TABLE_SIZE) % TABLE_SIZE;
}
