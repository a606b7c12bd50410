using Morvane.Engine;

namespace QProject;

/// <summary>Three speed classes, and their probabilities by difficulty. All are 0 until a table is loaded.</summary>
public static class VelocityParam
{
    static readonly PerRun<ConfigParam?> table = new(() => null);

    public static float FAST => Value(1);
    public static float NORMAL => Value(2);
    public static float SLOW => Value(3);

    public static float RATE_EASY_FAST => Value(4);
    public static float RATE_EASY_NORMAL => Value(5);
    public static float RATE_EASY_SLOW => Value(6);

    public static float RATE_NORMAL_FAST => Value(7);
    public static float RATE_NORMAL_NORMAL => Value(8);
    public static float RATE_NORMAL_SLOW => Value(9);

    public static float RATE_DIFFICULT_FAST => Value(10);
    public static float RATE_DIFFICULT_NORMAL => Value(11);
    public static float RATE_DIFFICULT_SLOW => Value(12);

    public static void LoadParam() => LoadParam(Tables.configVelocity);

    public static void LoadParam(ConfigParam? speeds) => table.Value = speeds;

    static float Value(int id) => table.Value?.GetValue(id) ?? 0;
}
