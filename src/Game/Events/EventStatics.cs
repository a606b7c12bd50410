using Morvane.Engine;

namespace QProject;

/// <summary>
/// The description of the current live event. Its identity is also stored with the save, so that the player's progress in it
/// is found before the description has arrived.
/// </summary>
public static partial class EventStatics
{
    sealed class Description
    {
        public EventForm Form = EventForm.FORM1;
        public int CodeNumber;
        public string CodeName = "memorialday2017";
        public int MonkeyCodeNumber;
        public bool BossChallenge, EquipsZombies, RecoloursZombies;
        public List<MiniEventInfo> MiniEvents = [];
        public int BossTokens = 20;
        public int[]? ZombieTokens;
        public int[] EquippedKinds = [(int)ZombieModel.Homeless, (int)ZombieModel.Machinist, (int)ZombieModel.Venom, (int)ZombieModel.Policeman];
        public int VisibleEquipmentPercent = 80;
        public bool HatBlocksEquipment;
        public string EquipmentTable = "EventEquip", EquipmentPositionTable = "EventEquipDetail", SkinTable = "EventSkin", ServerFolder = "EventData_v06";
    }

    static readonly PerRun<Description> current = new(() => new Description());

    public static EventForm Form { get => current.Value.Form; set => current.Value.Form = value; }

    /// <summary>
    /// Identifies the event together with <see cref="currentEventCodeName"/>: the player's progress is saved under them.
    /// </summary>
    public static int currentEventCodeNumer { get => current.Value.CodeNumber; set => current.Value.CodeNumber = value; }

    public static string currentEventCodeName { get => current.Value.CodeName; set => current.Value.CodeName = value; }

    /// <summary>Code number of the crossbow trial.</summary>
    public static int currentMonkeyEventCodeNumer { get => current.Value.MonkeyCodeNumber; set => current.Value.MonkeyCodeNumber = value; }

    /// <summary>Whether the event has a boss challenge.</summary>
    public static bool EVENT_BOSS_CHALLENGE { get => current.Value.BossChallenge; set => current.Value.BossChallenge = value; }

    /// <summary>Whether the event puts equipment on zombies.</summary>
    public static bool EVENT_EQUIP_FOR_ZOMBIE { get => current.Value.EquipsZombies; set => current.Value.EquipsZombies = value; }

    /// <summary>Whether the event changes the colours of zombies.</summary>
    public static bool EVENT_SKIN_FOR_ZOMBIE { get => current.Value.RecoloursZombies; set => current.Value.RecoloursZombies = value; }

    /// <summary>Zombie kinds that may wear the event's equipment, as <see cref="ZombieModel"/>s.</summary>
    public static int[] zombieHaveEquip { get => current.Value.EquippedKinds; set => current.Value.EquippedKinds = value; }

    /// <summary>Probability in percent that a zombie with the event's equipment shows it.</summary>
    public static int PERCENT_PUMPKIN { get => current.Value.VisibleEquipmentPercent; set => current.Value.VisibleEquipmentPercent = value; }

    /// <summary>Whether zombies with a hat cannot wear the event's equipment. If false, those with a shield cannot.</summary>
    public static bool eventHatEquip { get => current.Value.HatBlocksEquipment; set => current.Value.HatBlocksEquipment = value; }

    public static List<MiniEventInfo> miniEventInfos { get => current.Value.MiniEvents; set => current.Value.MiniEvents = value; }

    /// <summary>Event tokens for a killed boss.</summary>
    public static int KILL_BOSS_TOKEN { get => current.Value.BossTokens; set => current.Value.BossTokens = value; }

    /// <summary>Event tokens for a killed zombie, as pairs of a probability in percent and an amount.</summary>
    public static int[]? KILL_ZOMBIE_TOKEN_DROP_RATE { get => current.Value.ZombieTokens; set => current.Value.ZombieTokens = value; }

    /// <summary>Stores the event's identity with the save.</summary>
    public static void SaveEventStaticInfoDB()
    {
        Preferences.SetInt("crtEvtForm", (int)Form);
        Preferences.SetInt("crtEvtCodeNumber", currentEventCodeNumer);
        Preferences.SetText("crtEvtCodeName", currentEventCodeName);
    }

    public static void LoadDefaultConfigFromDB()
    {
        Form = (EventForm)Preferences.GetInt("crtEvtForm", (int)Form);
        currentEventCodeNumer = Preferences.GetInt("crtEvtCodeNumber", currentEventCodeNumer);
        currentEventCodeName = Preferences.GetText("crtEvtCodeName", currentEventCodeName);
    }
}
