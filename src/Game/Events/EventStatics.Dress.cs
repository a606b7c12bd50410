using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Appearance and names of an event, and its rewards besides tokens.
public static partial class EventStatics
{
    sealed class Dress
    {
        public DateTime End = new(2017, 6, 11);
        public bool HasOwnArt;
        public bool Decorates;
        public string Reminder = "Memorial Day Event";
        public ushort Mark = 307;
        public string FarmName = "Camo Benelli M4";
        public string PayName = "Camo Sound Breaker";
        public Color FarmColour = new(1, 0, 0);
        public Color PayColour = new(1, 0, 0);
        public Vector3 FarmScale = new(0.35f);
        public Vector3 PayScale = new(0.3f);
        public string FarmGun2 = "NA1";
        public string PayGun2 = "NA2";
        public string Glove = "HandHalloween";
        public int LoginMoney = 3000;
        public List<int>? ExtraSkins;
        public Color Token1 = Color.Parse("FFC945");
        public Color Token2 = Color.Parse("FFEBBD");
        public Color Token3 = Color.Parse("FF9769");
        public int SkinPack1 = 148;
        public int SkinPack2 = 149;
        public string Crates = "EventForm1_Controller";
        public string SilverKinds = "EventForm1_PercentRewardsNormal";
        public string GoldKinds = "EventForm1_PercentRewardsEpic";
        public string SilverAmounts = "EventForm1_PercentRewardsValueNormal";
        public string GoldAmounts = "EventForm1_PercentRewardsValueEpic";
        public string Ranks = "EventForm2_Rank";
        public string RankRewards = "EventForm2_Rewards";
    }

    static readonly PerRun<Dress> dress = new(() => new Dress());

    /// <summary>End of the event in local time.</summary>
    public static DateTime s_mEndEventTime { get => dress.Value.End; set => dress.Value.End = value; }

    /// <summary>
    /// Whether the event has its own pictures, whose names end with that of the event, and its own token colours.
    /// </summary>
    public static bool FULL_UI { get => dress.Value.HasOwnArt; set => dress.Value.HasOwnArt = value; }

    /// <summary>Whether the event decorates the places of battles.</summary>
    public static bool EVENT_DECOR_FOR_MAP { get => dress.Value.Decorates; set => dress.Value.Decorates = value; }

    /// <summary>The event's name in reminders.</summary>
    public static string eventNameForNotificaion { get => dress.Value.Reminder; set => dress.Value.Reminder = value; }

    /// <summary><see cref="SkinRecord.indexInShop"/> of the event's skins.</summary>
    public static ushort currentEventSkinID { get => dress.Value.Mark; set => dress.Value.Mark = value; }

    /// <summary>The event's name for the skin that can be earned.</summary>
    public static string eventFarmSkinName { get => dress.Value.FarmName; set => dress.Value.FarmName = value; }

    /// <summary>The event's name for the skin that is sold.</summary>
    public static string eventPaySkinName { get => dress.Value.PayName; set => dress.Value.PayName = value; }

    public static Color eventFarmSkinColorName { get => dress.Value.FarmColour; set => dress.Value.FarmColour = value; }

    public static Color eventPaySkinColorName { get => dress.Value.PayColour; set => dress.Value.PayColour = value; }

    public static Vector3 eventFarmSkinScale { get => dress.Value.FarmScale; set => dress.Value.FarmScale = value; }

    public static Vector3 eventPaySkinScale { get => dress.Value.PayScale; set => dress.Value.PayScale = value; }

    /// <summary>Two more guns for which the event has skins.</summary>
    public static string eventFarmGun2 { get => dress.Value.FarmGun2; set => dress.Value.FarmGun2 = value; }

    public static string eventPayGun2 { get => dress.Value.PayGun2; set => dress.Value.PayGun2 = value; }

    /// <summary>Picture name of the gloves from the event's boss challenge.</summary>
    public static string eventGlove { get => dress.Value.Glove; set => dress.Value.Glove = value; }

    /// <summary>Cash for the first visit during the event, per rank of the player.</summary>
    public static int loginRewardMoney { get => dress.Value.LoginMoney; set => dress.Value.LoginMoney = value; }

    /// <summary>Ids of rewards whose pictures are downloaded in advance.</summary>
    public static List<int>? extra_skin_list { get => dress.Value.ExtraSkins; set => dress.Value.ExtraSkins = value; }

    /// <summary>Colours of the event's token.</summary>
    public static Color eventItemEffectColor1 { get => dress.Value.Token1; set => dress.Value.Token1 = value; }

    public static Color eventItemEffectColor2 { get => dress.Value.Token2; set => dress.Value.Token2 = value; }

    public static Color eventItemEffectColor3 { get => dress.Value.Token3; set => dress.Value.Token3 = value; }

    /// <summary>Ids of the packs with the event's skins.</summary>
    public static int purchaseIdSaleOffSkinPack1 { get => dress.Value.SkinPack1; set => dress.Value.SkinPack1 = value; }

    public static int purchaseIdSaleOffSkinPack2 { get => dress.Value.SkinPack2; set => dress.Value.SkinPack2 = value; }

    /// <summary>File names of the tables for the event's crates and ranks.</summary>
    public static string currentFileNameDataEvent_Controller { get => dress.Value.Crates; set => dress.Value.Crates = value; }

    public static string currentFileNameDataEvent_PercentRewardsNormal { get => dress.Value.SilverKinds; set => dress.Value.SilverKinds = value; }

    public static string currentFileNameDataEvent_PercentRewardsEpic { get => dress.Value.GoldKinds; set => dress.Value.GoldKinds = value; }

    public static string currentFileNameDataEvent_PercentRewardsValueNormal { get => dress.Value.SilverAmounts; set => dress.Value.SilverAmounts = value; }

    public static string currentFileNameDataEvent_PercentRewardsValueEpic { get => dress.Value.GoldAmounts; set => dress.Value.GoldAmounts = value; }

    public static string currentFileNameDataEvent2_Rank { get => dress.Value.Ranks; set => dress.Value.Ranks = value; }

    public static string currentFileNameDataEvent2_Rewards { get => dress.Value.RankRewards; set => dress.Value.RankRewards = value; }
}
