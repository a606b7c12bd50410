using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// For developers: overrides which battle is played, and where. Set by a panel on the map or by the program's arguments.
/// Without the developer switch the panel is removed.
/// </summary>
public sealed partial class FastPlay : Component
{
    sealed class State
    {
        public int Mission;
        public SceneID Scene = SceneID.End;
        public FastPlay? Panel;
    }

    static readonly PerRun<State> state = new(() => new State());

    public SceneObject goFastPlay, goFunctions;

    /// <summary>The frame rate display.</summary>
    public SceneObject MAPHUDFPS;
    public TagButton lbShowHide;
    public InputField lbInput;
    public Toggle cbTrial, cbAchievement;
    public Label lbUserType, lbPaymentHistory, lbLanguage, userABType, starterPackType, lbAutoPlayStatus;

    static FastPlay? Panel => state.Value.Panel.OrNull();

    /// <summary>
    /// A campaign battle; 0 for the selected one. A number typed into the panel takes
    /// precedence over the program's arguments.
    /// </summary>
    public static int missionID
    {
        get => int.TryParse(Panel?.lbInput.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int typed) && typed != 0 ? typed : state.Value.Mission;
        set => state.Value.Mission = value;
    }

    /// <summary>The scene to play in; <see cref="SceneID.End"/> for the battle's own.</summary>
    public static SceneID scene { get => state.Value.Scene; set => state.Value.Scene = value; }

    /// <summary>Whether the typed number is a battle with a lent gun.</summary>
    public static bool isGunTrial => Panel?.cbTrial.IsOn == true;

    /// <summary>Whether every achievement can be claimed.</summary>
    public static bool isCheatAchievement => Panel?.cbAchievement.IsOn == true;

    protected override void OnFirstFrame()
    {
        if (!Game.isUseCheat)
        {
            goFastPlay.DestroyNow();
            return;
        }
        state.Value.Panel = this;
        ShowHide();
        lbLanguage.Text = QUtil.GetNameCountryByCode(Record.countryCode ?? "");
    }

    [Message]
    public void ShowHide()
    {
        bool isShown = !goFunctions.ActiveSelf;
        goFunctions.SetActive(isShown);
        MAPHUDFPS.SetActive(isShown);
        SceneObject.FindFirst<HudController>()?.render = isShown;
        lbShowHide.Text = isShown ? "Hide Cheats" : "Show Cheats";
        lbUserType.Text = Record.userType.ToString(CultureInfo.InvariantCulture);
        ShowUserABType();
        starterPackType.Text = GetStatusText();
    }

    public void ShowUserABType() => userABType.Text = $"UserABType [ {Record.abTestingManager?.GetPromotePackABType()} ]; NRUType[]";

    /// <summary>Describes the player's country and A/B campaigns, and lists the number of ads seen with their limits.</summary>
    static string GetStatusText()
    {
        const string line = "-----------------------------------------------------:";
        List<string> lines = [$"country:{Game.countryAutoDetect}", "userID:",
            .. Record.abTestingInfo.Select(static campaign => $"{campaign.Key}:{campaign.Value}"), "allCampaign:"];
        if (Record.dicVideoAdsInfo is { } watched)
            lines.AddRange([$"Ads info {line}",
                FormatAdCount("AdsDoubleCash", watched.adsDoubReward, AdsManager.LIMITADS.REWARD_ADS_FREE_DOUBLE, AdsManager.LIMITADS.REWARD_ADS_PAY_DOUBLE),
                FormatAdCount("AdsWorldMap", watched.adsWorldMap, AdsManager.LIMITADS.REWARD_ADS_FREE_WORLDMAP, AdsManager.LIMITADS.REWARD_ADS_PAY_WORLDMAP),
                FormatAdCount("AdsReSpaw", watched.adsReSpawn, AdsManager.LIMITADS.REWARD_ADS_FREE_RESPAWN, AdsManager.LIMITADS.REWARD_ADS_PAY_RESPAWN),
                FormatAdCount("AdsFailedBattle", watched.adsFailedBattle,
                    AdsManager.LIMITADS.REWARD_ADS_FREE_FAILED_BATTLE, AdsManager.LIMITADS.REWARD_ADS_PAY_FAILED_BATTLE),
                $"REWARD ViewAdsCount:{watched.viewAdsCount}",
                $"INTERS AmountOfDay:{Record.intersAmountOfDay}/{AdsManager.GetLimitAds(AdsManager.LIMITADS.INTERS_ADS_AMOUNT_PER_DAY)}",
                $"INTERS AmountOfSession:{AdsManager.instance.amountOfSession}/{AdsManager.GetLimitAds(AdsManager.LIMITADS.INTERS_ADS_AMOUNT_PER_SESSION)}",
                $" {line}"]);
        return string.Join('\n', lines);

        static string FormatAdCount(string name, int watched, AdsManager.LIMITADS free, AdsManager.LIMITADS pay) =>
            $"REWARD {name}:{watched}/[Free: {AdsManager.GetLimitAds(free)}][Pay: {AdsManager.GetLimitAds(pay)}]";
    }
}
