using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The gift of a day of the cycle. The first cell creates the cells of the following days.</summary>
public sealed class ItemDailyBonus : Component
{
    const string Template = "Prefab/UI/GuiOptimizeMemory/DailyBonus/ItemDailyBonus";

    /// <summary>The <see cref="DailyBonusConfig.type"/> of gold.</summary>
    internal const byte Gold = 1;

    public Sprite icon;
    public Label day, num;

    /// <summary>Marks today's gift.</summary>
    public SceneObject goGot;

    /// <summary>Marks gifts of earlier days.</summary>
    public SceneObject taken;

    /// <summary>Distance between cells in units.</summary>
    public float lPan;

    [Runtime] public DailyBonusConfig? config;

    public void Init(DailyBonusConfig config, DailyBonusGui dailyBonusGui)
    {
        this.config = config;
        dailyBonusGui.listItem.Add(this);
        icon.SpriteName = config.icon;
        day.Text = string.Format(CultureInfo.InvariantCulture, QUtil.GetString(TextId.DailyGiftDay), config.day);
        num.Text = config.num.ToString(CultureInfo.InvariantCulture);
        if (Tables.configDailyBonus.GetConfigByDay((byte)(config.day + 1)) is not { } tomorrow
            || Resources.Template(Template)?.Create(Transform.Parent) is not { } cell || cell.GetComponent<ItemDailyBonus>() is not { } next)
            return;
        cell.Transform.LocalPosition = Transform.LocalPosition + new Vector3(lPan, 0, 0);
        next.Init(tomorrow, dailyBonusGui);
    }

    public void Refresh(int indexDay)
    {
        SetMarkerVisible(goGot, config?.day == indexDay);
        SetMarkerVisible(taken, config?.day < indexDay);
    }

    /// <summary>Shows or hides a marker by rotation, because opening the window activates all objects in it.</summary>
    static void SetMarkerVisible(SceneObject marker, bool isVisible) => marker.Transform.LocalEulerAngles = new Vector3(0, isVisible ? 0 : 90, 0);

    /// <summary>The reward; null if the table contains an unknown code.</summary>
    public Reward? Gift => config switch
    {
        null => null,
        { type: Gold } => new Reward(RewardKind.Gold, config.num),
        _ => RewardCodes.FromShop(config.type, config.num, nameof(ConfigDailyBonus), config.day),
    };

    /// <summary>Pays the gift if it belongs to this day.</summary>
    public bool GiveGiftAtDay(int indexDay)
    {
        if (indexDay != config?.day)
            return false;
        GiveGift();
        return true;
    }

    public void GiveGift()
    {
        bool isGold = config!.type == Gold;
        // The dialog shows every gift. Only gold also appears as a rising label.
        if (!Game.PayPendingReward(DailyBonusGui.Source, isShown: isGold))
            return;
        int amount = config.num, loginDay = Game.countLastDayGift - Game.dayFirstGetGift;
        var tracking = Game.trackingManager.OrNull();
        if (isGold)
        {
            tracking?.LogFBReceiveGold(TrackingManager.GoldReceivedSource.LOGIN_BONUS, amount);
            tracking?.LogGA_SourceGold(amount, TrackingManager.GAGameLocation.DAILYGIFT);
            AppsflyerEventTracking.TrackEventLoginRewards(loginDay, "GOLD", amount);
            return;
        }
        var (reward, item) = (int)config.type switch
        {
            QSystem.GrenadesShopId => ("GRENADE", "Grenades"),
            QSystem.AidKitsShopId => ("AIDKIT", "AidKit"),
            var other => (GetBoostItemsName(other), GetBoostItemsName(other)),
        };
        AppsflyerEventTracking.TrackEventLoginRewards(loginDay, reward, amount);
        tracking?.LogGA_BuyItem(TrackingManager.GAVirtualCurrency.OTHER, 0, item, amount, TrackingManager.GAGameLocation.DAILYGIFT);
    }

    public static string GetBoostItemsName(int itemID) =>
        itemID is >= QSystem.FirstBoostShopId and < QSystem.FirstBoostShopId + (int)BoostItems.Count
            ? $"{(BoostItems)(itemID - QSystem.FirstBoostShopId)}"
            : "unknown";
}
