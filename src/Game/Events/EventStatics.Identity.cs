using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Under which names reports know the live events, and what the crossbow trial gives pieces of.
public static partial class EventStatics
{
    sealed class Names
    {
        public int Text = TextId.EventName;
        public string Log = "MemorialDay2017", MonkeyLog = "", MonkeyGun = "";
        public int MonkeySkin;
        public Vector3 MonkeySkinScale = new(0.35f);
        public DateTime Start = new(2017, 5, 29);
    }

    static readonly PerRun<Names> names = new(() => new Names());

    /// <summary>The text that stands wherever a screen asks for <see cref="TextId.EventName"/>.</summary>
    internal static int NameText { get => names.Value.Text; private set => names.Value.Text = value; }

    public static string currentEventLogName { get => names.Value.Log; set => names.Value.Log = value; }

    public static string currentMonkeyEventLogName { get => names.Value.MonkeyLog; set => names.Value.MonkeyLog = value; }

    /// <summary>The picture name of the gun whose skin the crossbow trial gives pieces of.</summary>
    public static string monkeyEventGunName { get => names.Value.MonkeyGun; set => names.Value.MonkeyGun = value; }

    public static int monkeyEventSkinId { get => names.Value.MonkeySkin; set => names.Value.MonkeySkin = value; }

    /// <summary>As what reports know the mini game that is played.</summary>
    public static (string Name, int Code, int Form, int Week) PlayedMiniEvent =>
        (currentMonkeyEventLogName, currentMonkeyEventCodeNumer, EventGunTrial.Form, EventGunTrial.curEventWeek);

    /// <summary>How large the skin is shown when pieces of it come out of a box.</summary>
    public static Vector3 monkeyEventSkinScale { get => names.Value.MonkeySkinScale; set => names.Value.MonkeySkinScale = value; }

    /// <summary>The event's first moment by the machine's clock.</summary>
    public static DateTime s_mStartEventTime { get => names.Value.Start; set => names.Value.Start = value; }
}
