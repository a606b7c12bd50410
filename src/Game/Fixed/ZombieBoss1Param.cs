using Morvane.Engine;

namespace QProject;

/// <summary>For how many seconds the stone boss walks and rests. Both are 0 until a table is loaded.</summary>
public static class ZombieBoss1Param
{
    static readonly PerRun<ConfigParam?> table = new(() => null);

    public static float MOVING_TIME => Value(1);
    public static float IDLE_TIME => Value(2);

    public static void LoadParam() => table.Value = Tables.configZombieBoss1;

    static float Value(int id) => table.Value?.GetValue(id) ?? 0;
}
