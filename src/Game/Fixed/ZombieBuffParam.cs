using Morvane.Engine;

namespace QProject;

/// <summary>
/// How long a zombie buffs others, how much faster they get, and how long this lasts. All are 0 until a table is loaded.
/// </summary>
public static class ZombieBuffParam
{
    static readonly PerRun<ConfigParam?> table = new(() => null);

    public static float BUFF_TIME_LENGTH => Value(2);
    public static float SPEED_UP => Value(3);
    public static float TIME_EFFECTIVE => Value(4);

    public static void LoadParam() => table.Value = Tables.configZombieBuff;

    static float Value(int id) => table.Value?.GetValue(id) ?? 0;
}
