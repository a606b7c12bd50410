using Morvane.Engine;

namespace QProject;

// The description of the current event is read once, while the game starts.
public static partial class EventStatics
{
    static readonly PerRun<(string Text, string Source)?> descriptionOverride = new(() => null);

    /// <summary>A description for this run that replaces the game's own, and its name in error messages.</summary>
    public static (string Text, string Source)? DescriptionOverride { get => descriptionOverride.Value; set => descriptionOverride.Value = value; }

    /// <summary>Reads the event's description. An invalid one changes nothing.</summary>
    public static void LoadConfig()
    {
        string path = Game.GetAsb_binaryController_Path("eventConfigs");
        if (DescriptionOverride is var (description, source))
            LoadConfig(description, source);
        else if (Resources.Text(path) is { } text)
            LoadConfig(text, path);
        else
            Log.Error("There is no description of an event");
    }

    /// <param name="source">Name of the description in error messages.</param>
    public static void LoadConfig(string text, string source = "The event's description")
    {
        var previous = (currentEventCodeNumer, currentEventCodeName);
        try
        {
            Read(EventDescription.Parse(text));
        }
        catch (Exception error) when (EventDescription.IsInvalidInput(error))
        {
            Log.Error($"{source} cannot be read: {error.Message}");
            return;
        }
        LazyEventController.ReInitAllStaticVariables();
        Game.DiscardRewardsOfOtherEvents(previous != (currentEventCodeNumer, currentEventCodeName), Record.crtMonkeyCode != currentMonkeyEventCodeNumer);
        Game.LoadEventDataInfos();
        FetchSkinImage(eventPayGun, eventPaySkinId);
        FetchSkinImage(eventFarmGun, eventFarmSkinId);
        CheckDownloadExtraSkin();
    }

    static void Read(EventDescription description)
    {
        // Everything that may fail comes first: an invalid description must not be applied in part.
        var (start, end) = (description.GetDate("TIME_START"), description.GetDate("TIME_END"));
        var colours = (description.GetColour("EVENT_ITEM_EFFECT_COLOR1"), description.GetColour("EVENT_ITEM_EFFECT_COLOR2"),
            description.GetColour("EVENT_ITEM_EFFECT_COLOR3"));
        var eventProducts = ConvertStringToListEventIAPInfo(description.GetJson("IAP_PRODUCTS"));
        var dynamicProducts = description.Has("IAP_DYNAMICS") ? ConvertStringToListEventIAPInfoLite(description.GetJson("IAP_DYNAMICS")) : dynamicIapInfos;
        var staticProducts = description.Has("IAP_STATICS") ? ConvertStringToListEventIAPInfo(description.GetJson("IAP_STATICS")) : staticSellingIapInfos;
        var trialProducts = description.Has("MONKEY_EVENT_IAP_PRODUCTS")
            ? ConvertStringToListEventIAPInfo(description.GetJson("MONKEY_EVENT_IAP_PRODUCTS"))
            : monkeyEvtIapInfos;
        if (eventProducts.Concat(staticProducts).Concat(trialProducts)
            .Any(static product => product.rewardType == "GLOVE" && Tables.configHandSkin.GetIDSkinRecords(product.rewardValue) == null))
            throw new FormatException("It sells a glove that does not exist");
        foreach (string skin in (string[])["EVENT_FARM", "EVENT_PAY"])
            if (description.GetText(skin + "_GUN") is not "" and var gun
                && Tables.configItemSkin.GetSkinRecord(gun, description.GetInt(skin + "_SKIN_ID")) == null)
                throw new FormatException($"{skin}_SKIN_ID is no skin of {skin}_GUN");
        var miniEvents = description.Has("MINI_EVENT_INFO") ? ConvertStringToListEventTicketInfo(description.GetJson("MINI_EVENT_INFO")) : miniEventInfos;

        (s_mStartEventTime, s_mEndEventTime) = (start, end);
        (eventItemEffectColor1, eventItemEffectColor2, eventItemEffectColor3) = colours;
        (iapInfos, dynamicIapInfos, staticSellingIapInfos) = (eventProducts, dynamicProducts, staticProducts);
        (monkeyEvtIapInfos, miniEventInfos) = (trialProducts, miniEvents);
        ReadIdentity(description);
        ReadTables(description);
        ReadRewards(description);
        LoadMonkeyEventConfig(description);
    }

    static void ReadIdentity(EventDescription description)
    {
        Form = (EventForm)description.GetInt("FORM");
        FULL_UI = description.GetFlag("FULL_UI");
        EVENT_BOSS_CHALLENGE = description.GetFlag("BOSS_CHALLENGE");
        EVENT_EQUIP_FOR_ZOMBIE = description.GetFlag("EQUIP_FOR_ZOMBIES");
        EVENT_SKIN_FOR_ZOMBIE = description.GetFlag("SKIN_FOR_ZOMBIES");
        EVENT_DECOR_FOR_MAP = description.GetFlag("DECOR_FOR_MAP");
        currentEventCodeName = description.GetText("CRT_EVT_CODENAME");
        currentEventLogName = description.GetText("CRT_EVT_LOGNAME");
        NameTextId = description.Has("NAME_TEXT") ? description.GetInt("NAME_TEXT") : TextId.EventName;
        currentEventCodeNumer = description.GetInt("CRT_EVT_CODENUMBER");
        eventNameForNotificaion = description.GetText("EVT_NAME_FOR_NOTIFICATION");
        eventTokenName = description.GetText("EVT_TOKEN_NAME");
        Atlas.EventSuffix = FULL_UI ? $"_{currentEventLogName}" : "";
    }

    static void ReadTables(EventDescription description)
    {
        currentFileNameDataEvent_Controller = description.GetText("DATAEVT_CONTROLLER");
        currentFileNameDataEvent_PercentRewardsNormal = description.GetText("DATAEVT_PERCENT_REWARD_NORMAL");
        currentFileNameDataEvent_PercentRewardsEpic = description.GetText("DATAEVT_PERCENT_REWARD_EPIC");
        currentFileNameDataEvent_PercentRewardsValueNormal = description.GetText("DATAEVT_PERCENT_VALUE_NORMAL");
        currentFileNameDataEvent_PercentRewardsValueEpic = description.GetText("DATAEVT_PERCENT_VALUE_EPIC");
        currentFileNameDataEvent2_Rank = description.GetText("DATAEVT_EVENT2_RANK");
        currentFileNameDataEvent2_Rewards = description.GetText("DATAEVT_EVENT2_REWARDS");
        currentFileNameDataEvent_ZombieEquip = description.GetText("DATAEVT_ZOMBIES_EQUIP");
        currentFileNameDataEvent_ZombieEquipDetail = description.GetText("DATAEVT_ZOMBIES_EQUIP_DETAIL");
        currentFileNameDataEvent_ZombieSkin = description.GetText("DATAEVT_ZOMBIES_SKIN");
        if (description.Has("FOLDER_DATAEVENT"))
            dynamicEventDataRootFolder = description.GetText("FOLDER_DATAEVENT");
    }

    static void ReadRewards(EventDescription description)
    {
        zombieHaveEquip = [.. description.GetInts("ZOMBIES_HAVE_EQUIPS")];
        PERCENT_PUMPKIN = description.GetInt("PERCENT_PUMPKIN");
        eventHatEquip = description.GetFlag("EVENT_HAT_EQUIP");
        if (description.Has("KILL_BOSS_TOKEN"))
            KILL_BOSS_TOKEN = description.GetInt("KILL_BOSS_TOKEN");
        if (description.Has("KILL_ZOMBIE_TOKEN_DROP_RATE"))
            KILL_ZOMBIE_TOKEN_DROP_RATE = [.. description.GetInts("KILL_ZOMBIE_TOKEN_DROP_RATE")];
        currentEventSkinID = (ushort)description.GetInt("CRT_EVT_SKIN_ID");
        (eventFarmGun, eventFarmSkinId) = (description.GetText("EVENT_FARM_GUN"), description.GetInt("EVENT_FARM_SKIN_ID"));
        eventFarmSkinName = description.GetText("EVENT_FARM_SKIN_NAME");
        eventFarmSkinColorName = description.GetNamedColour("EVENT_FARM_SKIN_COLOR_NAME");
        eventFarmSkinScale = description.GetVector("EVENT_FARM_SKIN_SCALE");
        (eventPayGun, eventPaySkinId) = (description.GetText("EVENT_PAY_GUN"), description.GetInt("EVENT_PAY_SKIN_ID"));
        eventPaySkinName = description.GetText("EVENT_PAY_SKIN_NAME");
        eventPaySkinColorName = description.GetNamedColour("EVENT_PAY_SKIN_COLOR_NAME");
        eventPaySkinScale = description.GetVector("EVENT_PAY_SKIN_SCALE");
        eventFarmGun2 = description.GetText("EVENT_FARM_GUN2");
        eventPayGun2 = description.GetText("EVENT_PAY_GUN2");
        eventGlove = description.GetText("EVENT_GLOVE");
        loginRewardMoney = description.GetInt("EVENT_LOGIN_REWARD_MONEY");
        if (description.Has("EXTRA_SKIN_LIST"))
            extra_skin_list = description.GetInts("EXTRA_SKIN_LIST");
        purchaseIdSaleOffSkinPack1 = description.GetInt("PURCHASE_ID_SALEOFF_SKINPACK1");
        purchaseIdSaleOffSkinPack2 = description.GetInt("PURCHASE_ID_SALEOFF_SKINPACK2");
    }

    static void LoadMonkeyEventConfig(EventDescription description)
    {
        currentMonkeyEventLogName = description.GetText("MONKEY_EVENT_LOG_NAME");
        currentMonkeyEventCodeNumer = description.GetInt("MONKEY_EVENT_CODE_NUMBER");
        (monkeyEventGunName, monkeyEventSkinId) = (description.GetText("MONKEY_EVENT_GUN_NAME"), description.GetInt("MONKEY_EVENT_SKIN_ID"));
        monkeyEventSkinScale = description.GetVector("MONKEY_EVENT_SKIN_SCALE");
    }

    /// <summary>Downloads the pictures of the other skins and gloves that the event gives.</summary>
    static void CheckDownloadExtraSkin()
    {
        foreach (int id in extra_skin_list ?? [])
            FetchRewardImage(id);
    }

    /// <summary>Downloads the picture of a reward if it is a skin or a glove. All other pictures are part of the game.</summary>
    internal static void FetchRewardImage(int reward)
    {
        if (!LazyEventController.GetRewardDetail(reward, out var kind, out int item, out int skin))
            return;
        if (kind == LazyEventRewardEnum.GLOVE)
            Fetch(Tables.configHandSkin.GetHandSkinNameById(item));
        else if (kind != LazyEventRewardEnum.GUN_PIECE && Tables.configItem.GetPicNameFromID(item) is { } gun)
            FetchSkinImage(gun, skin);
    }

    static void FetchSkinImage(string gun, int skin) => Fetch(gun == "" ? null : $"{gun}_{SavedText.Format(skin)}");

    static void Fetch(string? imageName)
    {
        if (imageName != null && !Game.IsSkinInCache(imageName))
            Game.RequestDownloadSkinFromCDN(imageName, static () => { }, failCallback: null, silentDownload: true);
    }
}
