using System.Diagnostics.CodeAnalysis;

namespace QProject;

// Offers of live events.
public sealed partial class ConfigManager
{
    ConfigRecommend? _configRecommend_Event;
    ConfigRecommendPack? _configRecommendPack_Event;
    ConfigRecommendPackItem? _configRecommendPackItem_Event;

    ConfigRecommend? _configRecommend_MonkeyEvent;
    ConfigRecommendPack? _configRecommendPack_MonkeyEvent;
    ConfigRecommendPackItem? _configRecommendPackItem_MonkeyEvent;

    ConfigRecommend? _configRecommend_EventSkin;
    ConfigRecommendPack? _configRecommendPack_EventSkin;
    ConfigRecommendPackItem? _configRecommendPackItem_EventSkin;

    ConfigRecommend? _configRecommend_EventSkinSaleOff;
    ConfigRecommendPack? _configRecommendPack_EventSkinSaleOff;
    ConfigRecommendPackItem? _configRecommendPackItem_EventSkinSaleOff;

    ConfigRecommend? _configEventEquipments;
    ConfigRecommendPack? _configEventEquipmentPack;
    ConfigRecommendPackItem? _configEventEquipmentPackItems;

    [AllowNull]
    public ConfigRecommend configRecommend_Event
    {
        get => Load(ref _configRecommend_Event, "DataEvents/ConfigEvent");
        set => _configRecommend_Event = value;
    }

    [AllowNull]
    public ConfigRecommendPack configRecommendPack_Event
    {
        get => Load(ref _configRecommendPack_Event, "DataEvents/ConfigEventPacks");
        set => _configRecommendPack_Event = value;
    }

    [AllowNull]
    public ConfigRecommendPackItem configRecommendPackItem_Event
    {
        get => Load(ref _configRecommendPackItem_Event, "DataEvents/ConfigEventPacksItems");
        set => _configRecommendPackItem_Event = value;
    }

    public ConfigRecommend configRecommend_MonkeyEvent =>
        Load(ref _configRecommend_MonkeyEvent, "DataEvents/ConfigMonkeyEvent");

    public ConfigRecommendPack configRecommendPack_MonkeyEvent =>
        Load(ref _configRecommendPack_MonkeyEvent, "DataEvents/ConfigMonkeyEventPacks");

    public ConfigRecommendPackItem configRecommendPackItem_MonkeyEvent =>
        Load(ref _configRecommendPackItem_MonkeyEvent, "DataEvents/ConfigMonkeyEventPacksItems");

    [AllowNull]
    public ConfigRecommend configRecommend_EventSkin
    {
        get => Load(ref _configRecommend_EventSkin, "DataEvents/ConfigEventSkin");
        set => _configRecommend_EventSkin = value;
    }

    [AllowNull]
    public ConfigRecommendPack configRecommendPack_EventSkin
    {
        get => _configRecommendPack_EventSkin ??= LoadSkinPacks("DataEvents/ConfigEventSkinPacks");
        set => _configRecommendPack_EventSkin = value;
    }

    [AllowNull]
    public ConfigRecommendPackItem configRecommendPackItem_EventSkin
    {
        get => _configRecommendPackItem_EventSkin ??= LoadSkins("DataEvents/ConfigEventSkinPacksItems");
        set => _configRecommendPackItem_EventSkin = value;
    }

    [AllowNull]
    public ConfigRecommend configRecommend_EventSkinSaleOff
    {
        get => Load(ref _configRecommend_EventSkinSaleOff, "DataEvents/ConfigEventSkinSaleOff");
        set => _configRecommend_EventSkinSaleOff = value;
    }

    [AllowNull]
    public ConfigRecommendPack configRecommendPack_EventSkinSaleOff
    {
        get => _configRecommendPack_EventSkinSaleOff ??= LoadSkinPacks("DataEvents/ConfigEventSkinSaleOffPacks");
        set => _configRecommendPack_EventSkinSaleOff = value;
    }

    [AllowNull]
    public ConfigRecommendPackItem configRecommendPackItem_EventSkinSaleOff
    {
        get => _configRecommendPackItem_EventSkinSaleOff ??= LoadSkins("DataEvents/ConfigEventSkinSaleOffPacksItems");
        set => _configRecommendPackItem_EventSkinSaleOff = value;
    }

    [AllowNull]
    public ConfigRecommend configEventEquipments
    {
        get => Load(ref _configEventEquipments, "DataEvents/ConfigEventEquipment");
        set => _configEventEquipments = value;
    }

    [AllowNull]
    public ConfigRecommendPack configEventEquipmentPack
    {
        get => Load(ref _configEventEquipmentPack, "DataEvents/ConfigEventEquipmentPacks");
        set => _configEventEquipmentPack = value;
    }

    [AllowNull]
    public ConfigRecommendPackItem configEventEquipmentPackItems
    {
        get => Load(ref _configEventEquipmentPackItems, "DataEvents/ConfigEventEquipmentPacksItems");
        set => _configEventEquipmentPackItems = value;
    }

    /// <summary>
    /// Returns the skin that the running event sells in a pack; null if it has none. It replaces the one in the tables, which
    /// are the same for all events.
    /// </summary>
    /// <param name="pack">Index of the pack. The first one contains the skin that is easier to earn.</param>
    static WeaponSkinRecord? GetEventSkin(int pack) => pack switch
    {
        0 => Tables.configItemSkin.GetSkinRecord(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId),
        1 => Tables.configItemSkin.GetSkinRecord(EventStatics.eventPayGun, EventStatics.eventPaySkinId),
        _ => null,
    };

    static ConfigRecommendPack LoadSkinPacks(string path)
    {
        ConfigRecommendPack? packs = null;
        foreach (var pack in Load(ref packs, path).records)
            if (GetEventSkin(pack.index) is { } skin)
                pack.name = QUtil.GetLogString(skin.nameID);            // packs have English names, which are translated when shown
        return packs!;
    }

    static ConfigRecommendPackItem LoadSkins(string path)
    {
        ConfigRecommendPackItem? items = null;
        foreach (var item in Load(ref items, path).records)
            if (GetEventSkin(item.packID) is { } skin)
                (item.item, item.icon) = (skin.picName, $"{skin.picName}_{skin.index}");
        return items!;
    }

    /// <summary>Clears the tables of all event offers except those of the crossbow trial.</summary>
    public void UnloadEventOffers()
    {
        (_configRecommend_Event, _configRecommendPack_Event, _configRecommendPackItem_Event) = (null, null, null);
        (_configRecommend_EventSkin, _configRecommendPack_EventSkin, _configRecommendPackItem_EventSkin) = (null, null, null);
        (_configRecommend_EventSkinSaleOff, _configRecommendPack_EventSkinSaleOff) = (null, null);
        _configRecommendPackItem_EventSkinSaleOff = null;
        (_configEventEquipments, _configEventEquipmentPack, _configEventEquipmentPackItems) = (null, null, null);
    }
}
