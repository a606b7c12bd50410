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
        get => Load(ref _configRecommendPack_EventSkin, "DataEvents/ConfigEventSkinPacks");
        set => _configRecommendPack_EventSkin = value;
    }

    [AllowNull]
    public ConfigRecommendPackItem configRecommendPackItem_EventSkin
    {
        get => Load(ref _configRecommendPackItem_EventSkin, "DataEvents/ConfigEventSkinPacksItems");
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
        get => Load(ref _configRecommendPack_EventSkinSaleOff, "DataEvents/ConfigEventSkinSaleOffPacks");
        set => _configRecommendPack_EventSkinSaleOff = value;
    }

    [AllowNull]
    public ConfigRecommendPackItem configRecommendPackItem_EventSkinSaleOff
    {
        get => Load(ref _configRecommendPackItem_EventSkinSaleOff, "DataEvents/ConfigEventSkinSaleOffPacksItems");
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
