using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Appearance and names of an event, and its rewards besides tokens.
public static partial class EventStatics
{
    sealed class Appearance
    {
        public DateTime End = new(2017, 6, 11);
        public bool HasOwnArt;
        public bool DecoratesMaps;
        public string ReminderName = "Memorial Day Event";
        public ushort ShopIndex = 307;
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
        public Color TokenColour1 = Color.Parse("FFC945");
        public Color TokenColour2 = Color.Parse("FFEBBD");
        public Color TokenColour3 = Color.Parse("FF9769");
        public int SkinPack1 = 148;
        public int SkinPack2 = 149;
        public string CratesTable = "EventForm1_Controller";
        public string SilverKindsTable = "EventForm1_PercentRewardsNormal";
        public string GoldKindsTable = "EventForm1_PercentRewardsEpic";
        public string SilverAmountsTable = "EventForm1_PercentRewardsValueNormal";
        public string GoldAmountsTable = "EventForm1_PercentRewardsValueEpic";
        public string RanksTable = "EventForm2_Rank";
        public string RankRewardsTable = "EventForm2_Rewards";
    }

    static readonly PerRun<Appearance> appearance = new(() => new Appearance());

    /// <summary>End of the event in local time.</summary>
    public static DateTime s_mEndEventTime { get => appearance.Value.End; set => appearance.Value.End = value; }

    /// <summary>
    /// Whether the event has its own pictures, whose names end with that of the event, and its own token colours.
    /// </summary>
    public static bool FULL_UI { get => appearance.Value.HasOwnArt; set => appearance.Value.HasOwnArt = value; }

    /// <summary>Whether the event decorates the places of battles.</summary>
    public static bool EVENT_DECOR_FOR_MAP { get => appearance.Value.DecoratesMaps; set => appearance.Value.DecoratesMaps = value; }

    /// <summary>The event's name in reminders.</summary>
    public static string eventNameForNotificaion { get => appearance.Value.ReminderName; set => appearance.Value.ReminderName = value; }

    /// <summary><see cref="SkinRecord.indexInShop"/> of the event's skins.</summary>
    public static ushort currentEventSkinID { get => appearance.Value.ShopIndex; set => appearance.Value.ShopIndex = value; }

    /// <summary>The event's name for the skin that can be earned.</summary>
    public static string eventFarmSkinName { get => appearance.Value.FarmName; set => appearance.Value.FarmName = value; }

    /// <summary>The event's name for the skin that is sold.</summary>
    public static string eventPaySkinName { get => appearance.Value.PayName; set => appearance.Value.PayName = value; }

    public static Color eventFarmSkinColorName { get => appearance.Value.FarmColour; set => appearance.Value.FarmColour = value; }

    public static Color eventPaySkinColorName { get => appearance.Value.PayColour; set => appearance.Value.PayColour = value; }

    public static Vector3 eventFarmSkinScale { get => appearance.Value.FarmScale; set => appearance.Value.FarmScale = value; }

    public static Vector3 eventPaySkinScale { get => appearance.Value.PayScale; set => appearance.Value.PayScale = value; }

    /// <summary>Another gun for which the event has a skin that can be earned.</summary>
    public static string eventFarmGun2 { get => appearance.Value.FarmGun2; set => appearance.Value.FarmGun2 = value; }

    /// <summary>Another gun for which the event has a skin that is sold.</summary>
    public static string eventPayGun2 { get => appearance.Value.PayGun2; set => appearance.Value.PayGun2 = value; }

    /// <summary>Picture name of the gloves from the event's boss challenge.</summary>
    public static string eventGlove { get => appearance.Value.Glove; set => appearance.Value.Glove = value; }

    /// <summary>Cash for the first visit during the event, per rank of the player.</summary>
    public static int loginRewardMoney { get => appearance.Value.LoginMoney; set => appearance.Value.LoginMoney = value; }

    /// <summary>Ids of rewards whose pictures are downloaded in advance.</summary>
    public static List<int>? extra_skin_list { get => appearance.Value.ExtraSkins; set => appearance.Value.ExtraSkins = value; }

    /// <summary>First of the three colours of the event's token.</summary>
    public static Color eventItemEffectColor1 { get => appearance.Value.TokenColour1; set => appearance.Value.TokenColour1 = value; }

    /// <summary>Second colour of the event's token.</summary>
    public static Color eventItemEffectColor2 { get => appearance.Value.TokenColour2; set => appearance.Value.TokenColour2 = value; }

    /// <summary>Third colour of the event's token.</summary>
    public static Color eventItemEffectColor3 { get => appearance.Value.TokenColour3; set => appearance.Value.TokenColour3 = value; }

    /// <summary>Id of the first pack with the event's skins.</summary>
    public static int purchaseIdSaleOffSkinPack1 { get => appearance.Value.SkinPack1; set => appearance.Value.SkinPack1 = value; }

    /// <summary>Id of the second pack with the event's skins.</summary>
    public static int purchaseIdSaleOffSkinPack2 { get => appearance.Value.SkinPack2; set => appearance.Value.SkinPack2 = value; }

    /// <summary>File name of the table with the event's two crates.</summary>
    public static string currentFileNameDataEvent_Controller { get => appearance.Value.CratesTable; set => appearance.Value.CratesTable = value; }

    /// <summary>File name of the table with the probability of each reward in the cheap crate.</summary>
    public static string currentFileNameDataEvent_PercentRewardsNormal
    {
        get => appearance.Value.SilverKindsTable;
        set => appearance.Value.SilverKindsTable = value;
    }

    /// <summary>File name of the table with the probability of each reward in the epic crate.</summary>
    public static string currentFileNameDataEvent_PercentRewardsEpic { get => appearance.Value.GoldKindsTable; set => appearance.Value.GoldKindsTable = value; }

    /// <summary>File name of the table with the probabilities of the amounts in the cheap crate.</summary>
    public static string currentFileNameDataEvent_PercentRewardsValueNormal
    {
        get => appearance.Value.SilverAmountsTable;
        set => appearance.Value.SilverAmountsTable = value;
    }

    /// <summary>File name of the table with the probabilities of the amounts in the epic crate.</summary>
    public static string currentFileNameDataEvent_PercentRewardsValueEpic
    {
        get => appearance.Value.GoldAmountsTable;
        set => appearance.Value.GoldAmountsTable = value;
    }

    /// <summary>File name of the table with the ladder's ranks.</summary>
    public static string currentFileNameDataEvent2_Rank { get => appearance.Value.RanksTable; set => appearance.Value.RanksTable = value; }

    /// <summary>File name of the table with the rewards of each rank.</summary>
    public static string currentFileNameDataEvent2_Rewards { get => appearance.Value.RankRewardsTable; set => appearance.Value.RankRewardsTable = value; }
}
