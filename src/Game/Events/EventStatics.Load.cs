using Morvane.Engine;

namespace QProject;

// The description of the current event is read once, while the game starts.
public static partial class EventStatics
{
    static readonly PerRun<(string Text, string Source)?> given = new(() => null);

    /// <summary>A description for this run that replaces the game's own, and its name in error messages.</summary>
    public static (string Text, string Source)? GivenDescription { get => given.Value; set => given.Value = value; }

    /// <summary>Reads the event's description. An invalid one changes nothing.</summary>
    public static void LoadConfig()
    {
        string path = Game.GetAsb_binaryController_Path("eventConfigs");
        if (GivenDescription is var (description, source))
            LoadConfig(description, source);
        else if (Resources.Text(path) is { } text)
            LoadConfig(text, path);
        else
            Log.Error("There is no description of an event");
    }

    /// <param name="source">Name of the description in error messages.</param>
    public static void LoadConfig(string text, string source = "The event's description")
    {
        var before = (currentEventCodeNumer, currentEventCodeName);
        try
        {
            Read(EventDescription.Parse(text));
        }
        catch (Exception error) when (EventDescription.IsFault(error))
        {
            Log.Error($"{source} cannot be read: {error.Message}");
            return;
        }
        LazyEventController.ReInitAllStaticVariables();
        Game.DiscardRewardsOfOtherEvents(before != (currentEventCodeNumer, currentEventCodeName), Record.crtMonkeyCode != currentMonkeyEventCodeNumer);
        Game.LoadEventDataInfos();
        FetchSkin(eventPayGun, eventPaySkinId);
        FetchSkin(eventFarmGun, eventFarmSkinId);
        CheckDownloadExtraSkin();
    }

    static void Read(EventDescription text)
    {
        // Everything that may fail comes first: an invalid description must not be applied in part.
        var (start, end) = (text.Date("TIME_START"), text.Date("TIME_END"));
        var colours = (text.Colour("EVENT_ITEM_EFFECT_COLOR1"), text.Colour("EVENT_ITEM_EFFECT_COLOR2"), text.Colour("EVENT_ITEM_EFFECT_COLOR3"));
        var sold = ConvertStringToListEventIAPInfo(text.Json("IAP_PRODUCTS"));
        var dynamic = text.Has("IAP_DYNAMICS") ? ConvertStringToListEventIAPInfoLite(text.Json("IAP_DYNAMICS")) : dynamicIapInfos;
        var always = text.Has("IAP_STATICS") ? ConvertStringToListEventIAPInfo(text.Json("IAP_STATICS")) : staticSellingIapInfos;
        var trialProducts = text.Has("MONKEY_EVENT_IAP_PRODUCTS") ? ConvertStringToListEventIAPInfo(text.Json("MONKEY_EVENT_IAP_PRODUCTS")) : monkeyEvtIapInfos;
        if (sold.Concat(always).Concat(trialProducts).Any(static product => product.rewardType == "GLOVE" && Tables.configHandSkin.GetIDSkinRecords(product.rewardValue) == null))
            throw new FormatException("It sells a glove that does not exist");
        foreach (string skin in (string[])["EVENT_FARM", "EVENT_PAY"])
            if (text.Text(skin + "_GUN") is not "" and var gun && Tables.configItemSkin.GetSkinRecord(gun, text.Int(skin + "_SKIN_ID")) == null)
                throw new FormatException($"{skin}_SKIN_ID is no skin of {skin}_GUN");
        var miniEvents = text.Has("MINI_EVENT_INFO") ? ConvertStringToListEventTicketInfo(text.Json("MINI_EVENT_INFO")) : miniEventInfos;

        (s_mStartEventTime, s_mEndEventTime) = (start, end);
        (eventItemEffectColor1, eventItemEffectColor2, eventItemEffectColor3) = colours;
        (iapInfos, dynamicIapInfos, staticSellingIapInfos, monkeyEvtIapInfos, miniEventInfos) = (sold, dynamic, always, trialProducts, miniEvents);
        ReadIdentity(text);
        ReadTables(text);
        ReadGifts(text);
        LoadMonkeyEventConfig(text);
    }

    static void ReadIdentity(EventDescription text)
    {
        Form = (EventForm)text.Int("FORM");
        FULL_UI = text.Flag("FULL_UI");
        EVENT_BOSS_CHALLENGE = text.Flag("BOSS_CHALLENGE");
        EVENT_EQUIP_FOR_ZOMBIE = text.Flag("EQUIP_FOR_ZOMBIES");
        EVENT_SKIN_FOR_ZOMBIE = text.Flag("SKIN_FOR_ZOMBIES");
        EVENT_DECOR_FOR_MAP = text.Flag("DECOR_FOR_MAP");
        currentEventCodeName = text.Text("CRT_EVT_CODENAME");
        currentEventLogName = text.Text("CRT_EVT_LOGNAME");
        NameText = text.Has("NAME_TEXT") ? text.Int("NAME_TEXT") : TextId.EventName;
        currentEventCodeNumer = text.Int("CRT_EVT_CODENUMBER");
        eventNameForNotificaion = text.Text("EVT_NAME_FOR_NOTIFICATION");
        eventTokenName = text.Text("EVT_TOKEN_NAME");
        Atlas.Dress = FULL_UI ? $"_{currentEventLogName}" : "";
    }

    static void ReadTables(EventDescription text)
    {
        currentFileNameDataEvent_Controller = text.Text("DATAEVT_CONTROLLER");
        currentFileNameDataEvent_PercentRewardsNormal = text.Text("DATAEVT_PERCENT_REWARD_NORMAL");
        currentFileNameDataEvent_PercentRewardsEpic = text.Text("DATAEVT_PERCENT_REWARD_EPIC");
        currentFileNameDataEvent_PercentRewardsValueNormal = text.Text("DATAEVT_PERCENT_VALUE_NORMAL");
        currentFileNameDataEvent_PercentRewardsValueEpic = text.Text("DATAEVT_PERCENT_VALUE_EPIC");
        currentFileNameDataEvent2_Rank = text.Text("DATAEVT_EVENT2_RANK");
        currentFileNameDataEvent2_Rewards = text.Text("DATAEVT_EVENT2_REWARDS");
        currentFileNameDataEvent_ZombieEquip = text.Text("DATAEVT_ZOMBIES_EQUIP");
        currentFileNameDataEvent_ZombieEquipDetail = text.Text("DATAEVT_ZOMBIES_EQUIP_DETAIL");
        currentFileNameDataEvent_ZombieSkin = text.Text("DATAEVT_ZOMBIES_SKIN");
        if (text.Has("FOLDER_DATAEVENT"))
            dynamicEventDataRootFolder = text.Text("FOLDER_DATAEVENT");
    }

    static void ReadGifts(EventDescription text)
    {
        zombieHaveEquip = [.. text.Ints("ZOMBIES_HAVE_EQUIPS")];
        PERCENT_PUMPKIN = text.Int("PERCENT_PUMPKIN");
        eventHatEquip = text.Flag("EVENT_HAT_EQUIP");
        if (text.Has("KILL_BOSS_TOKEN"))
            KILL_BOSS_TOKEN = text.Int("KILL_BOSS_TOKEN");
        if (text.Has("KILL_ZOMBIE_TOKEN_DROP_RATE"))
            KILL_ZOMBIE_TOKEN_DROP_RATE = [.. text.Ints("KILL_ZOMBIE_TOKEN_DROP_RATE")];
        currentEventSkinID = (ushort)text.Int("CRT_EVT_SKIN_ID");
        (eventFarmGun, eventFarmSkinId) = (text.Text("EVENT_FARM_GUN"), text.Int("EVENT_FARM_SKIN_ID"));
        (eventFarmSkinName, eventFarmSkinColorName, eventFarmSkinScale) =
            (text.Text("EVENT_FARM_SKIN_NAME"), text.ColourByName("EVENT_FARM_SKIN_COLOR_NAME"), text.Vector("EVENT_FARM_SKIN_SCALE"));
        (eventPayGun, eventPaySkinId) = (text.Text("EVENT_PAY_GUN"), text.Int("EVENT_PAY_SKIN_ID"));
        (eventPaySkinName, eventPaySkinColorName, eventPaySkinScale) =
            (text.Text("EVENT_PAY_SKIN_NAME"), text.ColourByName("EVENT_PAY_SKIN_COLOR_NAME"), text.Vector("EVENT_PAY_SKIN_SCALE"));
        (eventFarmGun2, eventPayGun2, eventGlove) = (text.Text("EVENT_FARM_GUN2"), text.Text("EVENT_PAY_GUN2"), text.Text("EVENT_GLOVE"));
        loginRewardMoney = text.Int("EVENT_LOGIN_REWARD_MONEY");
        if (text.Has("EXTRA_SKIN_LIST"))
            extra_skin_list = text.Ints("EXTRA_SKIN_LIST");
        (purchaseIdSaleOffSkinPack1, purchaseIdSaleOffSkinPack2) = (text.Int("PURCHASE_ID_SALEOFF_SKINPACK1"), text.Int("PURCHASE_ID_SALEOFF_SKINPACK2"));
    }

    static void LoadMonkeyEventConfig(EventDescription text)
    {
        currentMonkeyEventLogName = text.Text("MONKEY_EVENT_LOG_NAME");
        currentMonkeyEventCodeNumer = text.Int("MONKEY_EVENT_CODE_NUMBER");
        (monkeyEventGunName, monkeyEventSkinId) = (text.Text("MONKEY_EVENT_GUN_NAME"), text.Int("MONKEY_EVENT_SKIN_ID"));
        monkeyEventSkinScale = text.Vector("MONKEY_EVENT_SKIN_SCALE");
    }

    /// <summary>Downloads the pictures of the other skins and gloves that the event gives.</summary>
    static void CheckDownloadExtraSkin()
    {
        foreach (int id in extra_skin_list ?? [])
            FetchPictureOf(id);
    }

    /// <summary>Downloads the picture of a reward if it is a skin or a glove. All other pictures are part of the game.</summary>
    internal static void FetchPictureOf(int reward)
    {
        if (!LazyEventController.GetRewardDetail(reward, out var kind, out int item, out int skin))
            return;
        if (kind == LazyEventRewardEnum.GLOVE)
            Fetch(Tables.configHandSkin.GetHandSkinNameById(item));
        else if (kind != LazyEventRewardEnum.GUN_PIECE && Tables.configItem.GetPicNameFromID(item) is { } gun)
            FetchSkin(gun, skin);
    }

    static void FetchSkin(string gun, int skin) => Fetch(gun == "" ? null : $"{gun}_{SavedText.Of(skin)}");

    static void Fetch(string? picture)
    {
        if (picture != null && !Game.IsSkinInCache(picture))
            Game.RequestDownloadSkinFromCDN(picture, static () => { }, null, true);
    }
}
