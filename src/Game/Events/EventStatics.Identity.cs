using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Names of the live events in reports, and the skin for which the crossbow trial gives pieces.
public static partial class EventStatics
{
    sealed class Names
    {
        public int NameTextId = TextId.EventName;
        public string Log = "MemorialDay2017", MonkeyLogName = "", MonkeyGun = "";
        public int MonkeySkin;
        public Vector3 MonkeySkinScale = new(0.35f);
        public DateTime Start = new(2017, 5, 29);
    }

    static readonly PerRun<Names> names = new(() => new Names());

    /// <summary>Id of the text that replaces <see cref="TextId.EventName"/> on all screens.</summary>
    internal static int NameTextId { get => names.Value.NameTextId; private set => names.Value.NameTextId = value; }

    /// <summary>Name of the event in analytics. The names of its own sprites end with it.</summary>
    public static string currentEventLogName { get => names.Value.Log; set => names.Value.Log = value; }

    public static string currentMonkeyEventLogName { get => names.Value.MonkeyLogName; set => names.Value.MonkeyLogName = value; }

    /// <summary>Picture name of the gun for whose skin the crossbow trial gives pieces.</summary>
    public static string monkeyEventGunName { get => names.Value.MonkeyGun; set => names.Value.MonkeyGun = value; }

    public static int monkeyEventSkinId { get => names.Value.MonkeySkin; set => names.Value.MonkeySkin = value; }

    /// <summary>Identifies the current mini game in reports.</summary>
    public static (string Name, int Code, int Form, int Week) PlayedMiniEvent =>
        (currentMonkeyEventLogName, currentMonkeyEventCodeNumer, EventGunTrial.Form, EventGunTrial.curEventWeek);

    /// <summary>Scale of the skin's picture when a box contains pieces of it.</summary>
    public static Vector3 monkeyEventSkinScale { get => names.Value.MonkeySkinScale; set => names.Value.MonkeySkinScale = value; }

    /// <summary>Start of the event in local time.</summary>
    public static DateTime s_mStartEventTime { get => names.Value.Start; set => names.Value.Start = value; }
}
