using Morvane.Engine;

namespace QProject;

/// <summary>The daily gift, as the registry of screens knows it. It also keeps the real date and time, by which days are counted.</summary>
public sealed class DailyBonusGuiController : GuiController
{
    /// <summary>A real time has been received in this run.</summary>
    [Runtime] public bool IsConnectingSV { get; set; }

    /// <summary>As last received; the earliest date of all until one arrives.</summary>
    [Runtime] public DateTime RealDateTime { get; set; }

    /// <summary>Its day, as the game counts them.</summary>
    [Runtime] public int DayGetRealTime { get; set; }

    /// <summary>Whole seconds since the start of the program at which it was received.</summary>
    [Runtime] public int TimeCheckServerTime { get; set; }
}
