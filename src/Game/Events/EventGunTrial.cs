using Morvane.Engine;

namespace QProject;

/// <summary>The event around the crossbow, which is made of mini events.</summary>
public static partial class EventGunTrial
{
    static readonly PerRun<MiniEventInfo?> current = new(() => null);

    /// <summary>The one that is played.</summary>
    public static MiniEventInfo? curminieventinfo { get => current.Value; set => current.Value = value; }

    internal static int Form => curminieventinfo?.form ?? 1;
}
