using Morvane.Engine;

namespace QProject;

/// <summary>The event around the crossbow, which is made of mini events.</summary>
public static partial class EventGunTrial
{
    static readonly PerRun<MiniEventInfo?> current = new(() => null);

    /// <summary>The one that is played.</summary>
    public static MiniEventInfo? curminieventinfo { get => current.Value; set => current.Value = value; }

    /// <summary>The week of the one that is played; 0 for none.</summary>
    public static int curEventWeek => curminieventinfo?.week ?? 0;

    /// <summary>The form of the game at the bull's-eyes.</summary>
    internal const int Bullseye = 4;

    /// <summary>The player's progress in it.</summary>
    public static MiniEventStoreData? curuserData => EventStatics.miniEventInfos.Zip(QSystem.instance.userData.crossbowminieventdata)
        .Where(static entry => entry.First == curminieventinfo).Select(static entry => entry.Second).FirstOrDefault();

    /// <summary>The tickets that the player holds for it.</summary>
    public static int GetTicketData() => curuserData?.ticket ?? 0;

    internal static int Form => curminieventinfo?.form ?? 1;
}
