using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Progress in a live event is saved under keys that contain the event's identity. A new event therefore starts from the
// defaults, and the progress in earlier ones is kept.
public sealed partial class LazyEventController
{
    /// <summary>Numeric keys reserved for each event.</summary>
    public const int maxFieldToSave = 20;

    const int FirstNumber = 34000, FirstMiniEventNumber = 39000;

    readonly record struct Identity(string Name, int Number, int MiniEventNumber)
    {
        public static Identity Current =>
            new(EventStatics.currentEventCodeName, EventStatics.currentEventCodeNumer, EventStatics.currentMonkeyEventCodeNumer);
    }

    static readonly PerRun<Identity> identity = new(() => Identity.Current);
    static readonly PerRun<int> suffixNumber = new(() => Number(15));

    public static string crtUserDataEventTokenCode => Key("tokens");
    public static string crtUserDataEventSilverBoxOpenedCode => Key("SilverBO");
    public static string crtUserDataEventGoldBoxOpenedCode => Key("GoldBO");
    public static string crtUserDataEventIsPaidUserCode => Key("IsPaidUser");
    public static string crtUserDataEventHadGetLoginReward => Key("hadGetLoginReward");
    public static string crtUserDataEventSkinPackListPurchased => Key("skinPackListPurchased");
    public static string crtUserDataEventQuestData => Key("eventQuestData");
    public static string crtUserDataEventQuestDataClaimBigReward => Key("eventQuestData_ClaimBigReward");
    public static string crtUserDataEventQuestDataNewFeature => Key("eventQuestData_NewFeature");
    public static string crtUserDataEventClaimedRankReward => Key("claimedrewardrank");
    public static string crtUserDataEventFrankensteinScore => Key("frankensteinscore");
    public static string crtUserDataEventClaimFrankensteinReward => Key("claimfrankensteinreward");
    public static string crtUserDataEventFrankensteinBattleId => Key("frankensteinbattleid");
    public static string crtUserDataEventHaveX2TokenCode => Key("HaveX2Token");
    public static string crtUserDataEventSegmentSuffix => Key("segmentSuffix");

    public static string crtUserDataMiniEventStoreData =>
        identity.Value.MiniEventNumber.ToString(CultureInfo.InvariantCulture) + "crossbowminieventstoredata";

    public static int crtUserDataEventTokenCodeNumber => Number(1);
    public static int crtUserDataEventSilverBoxOpenedCodeNumber => Number(2);
    public static int crtUserDataEventGoldBoxOpenedCodeNumber => Number(3);
    public static int crtUserDataEventIsPaidUserCodeNumber => Number(4);
    public static int crtUserDataEventHadGetLoginRewardCodeNumber => Number(5);
    public static int crtUserDataEventSkinPackListPurchasedCodeNumber => Number(6);
    public static int crtUserDataEventQuestDataClaimBigRewardCodeNumber => Number(8);
    public static int crtUserDataEventQuestDataNewFeatureCodeNumber => Number(9);
    public static int crtUserDataEventClaimedRankRewardCodeNumber => Number(10);
    public static int crtUserDataEventFrankensteinScoreCodeNumber => Number(11);
    public static int crtUserDataEventClaimFrankensteinEventCodeNumber => Number(12);
    public static int crtUserDataEventFrankensteinBattleIdCodeNumber => Number(13);
    public static int crtUserDataEventHaveX2TokenCodeNumber => Number(14);

    /// <summary>Unlike the other keys, this one keeps its first value for the whole run.</summary>
    public static int crtUserDataEventCDNSuffix => suffixNumber.Value;

    public static int crtUserDataMiniEventStoreDataCodeNumber => FirstMiniEventNumber + identity.Value.MiniEventNumber;

    /// <summary>Updates the keys after the current event has changed.</summary>
    public static void ReInitAllStaticVariables()
    {
        _ = suffixNumber.Value;                     // computes the suffix once, before the identity changes
        identity.Value = Identity.Current;
    }

    static string Key(string field) => identity.Value.Name + field;

    /// <summary>Returns the numeric key of a field, which is below <see cref="maxFieldToSave"/>.</summary>
    static int Number(int field) => maxFieldToSave * identity.Value.Number + FirstNumber + field;
}
