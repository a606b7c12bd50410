using QProject;
using static QProject.QXKeys;

namespace DataNetworkTransfer;

// How the elements of the record's collections are stored in a message: each is its own message, with fields under 0, 1, 2 …
public sealed partial class UserData
{
    const int Missing = -1;

    /// <summary>Number of values of a daily quest or an event quest.</summary>
    const int QuestValueCount = 10;

    // Keys of counts within an entry. The packs of an offer start two keys after their
    // count, the pieces of a skin one key after it.
    const int BoughtPacks = 36000, IgnoredPacks = 41000, SkinParts = 30000;

    static void WriteArmor(FBEncode entry, int id, InfoArmor armor) =>
        RecordMessage.Write(entry, [id, armor.level, armor.durability]);

    static (int, InfoArmor) ReadArmor(FBDecode entry)
    {
        int[] values = RecordMessage.Read(entry, 3);
        return (values[0], new InfoArmor { level = values[1], durability = values[2] });
    }

    static void WriteQuest(FBEncode entry, int key, QuestData quest)
    {
        RecordMessage.Write(entry, [key, quest.questId, (int)quest.questType, quest.counterObjective, quest.currCounter,
            quest.oldCounter, quest.idObject, quest.rewardPaymentMoney]);
        entry.addBoolean(8, quest.rewarded);
        entry.addInt(9, quest.oneTimeOffer);
    }

    static (int, QuestData) ReadQuest(FBDecode entry)
    {
        int[] values = RecordMessage.Read(entry, 8);
        return (values[0], QuestData.createQuestData(values[1], values[2], values[3], values[4], values[5], values[6], values[7],
            entry.getBoolean(8, false), entry.getInt(9, Missing)));
    }

    static List<T> SerializeQuests<T>(RecordMessage message, int countKey, List<T> quests, Func<T, int[]> values, Func<int[], T> create)
    {
        List<T> loaded = [];
        message.Entries(countKey, countKey + 1, quests, (entry, quest) => RecordMessage.Write(entry, values(quest)),
            entry => loaded.Add(create(RecordMessage.Read(entry, QuestValueCount))));
        return message.IsReading ? loaded : quests;
    }

    /// <summary>A mission is placed at the current position of its battle, and not at the one in the message.</summary>
    void SerializeMissions(RecordMessage message)
    {
        Dictionary<int, MisssionInfo> loaded = [];
        message.Entries(QX_USERDATA_KEY_DIC_MISSIONS_LENGTH, QX_USERDATA_KEY_DIC_MISSIONS_LENGTH + 1, dicMission,
            (entry, mission) => RecordMessage.Write(entry,
                [mission.Key, mission.Value.battleInfoID, mission.Value.iconID, mission.Value.idPosition]),
            entry => AddMission(loaded, entry.getInt(1, Missing), entry.getInt(2, Missing), entry.getInt(3, Missing)));
        if (message.IsReading)
            dicMission = loaded;
    }

    /// <summary>Ignores the first battle, because it has no place on the map.</summary>
    static void AddMission(Dictionary<int, MisssionInfo> missions, int battle, int icon, int position)
    {
        if (battle < 2)
            return;
        var mission = new MisssionInfo(battle, (byte)icon, (byte)position);
        missions[mission.idPosition] = mission;
    }

    void SerializeLootBoxes(RecordMessage message)
    {
        List<LootBox?> loaded = [];
        message.Entries(QX_USERDATA_KEY_LOOTBOX_LENGTH, QX_USERDATA_KEY_LOOTBOX_LENGTH + 1, lootboxs,
            (entry, box) =>
            {
                entry.addInt(0, (int)(box?.Type ?? LootBoxType.Silver));
                entry.addLong(1, box?.TimeOpen ?? 0);
                entry.addInt(2, (int)(box?.Status ?? LootBoxStatus.Empty));
            },
            entry => loaded.Add((LootBoxStatus)entry.getInt(2, Missing) is not LootBoxStatus.Empty and var status
                ? new LootBox((LootBoxType)entry.getInt(0, Missing), entry.getLong(1), status)
                : null));
        if (message.IsReading)
            lootboxs = loaded;
    }

    void SerializeEndlessGuns(RecordMessage message)
    {
        var guns = message.Table(QX_USERDATA_KEY_ENDLESS_GUN_USED_LENGTH, EndlessGunUsed,
            (entry, gun, level) => RecordMessage.Write(entry, [gun, level]),
            entry => (entry.getInt(0, Missing), entry.getInt(1, Missing)));
        var withSkins = message.Table(QX_USERDATA_KEY_ENDLESS_GUN_USED_V2_LENGTH, EndlessGunUsed_v2,
            (entry, gun, values) => { entry.addInt(0, gun); entry.addArrayInt(1, values); },
            entry => (entry.getInt(0, Missing), entry.getArrayInt(1)));
        if (!message.IsReading)
            return;
        EndlessGunUsed = [];
        EndlessGunUsed_v2 = AddDefaultSkins(guns);
        foreach (var (gun, values) in withSkins)
            EndlessGunUsed_v2[gun] = values;
    }

    /// <summary>Offers by kind. The packs of a kind have their own count and keys.</summary>
    static Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> SerializePacks(
        RecordMessage message, int countKey, int packsKey,
        Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> offers) => message.Table(countKey, offers,
            (entry, kind, packs) =>
            {
                var inner = new FBEncode();
                new RecordMessage(inner).Entries(packsKey, packsKey + 2, packs, WritePack, _ => { });
                entry.addInt(0, (int)kind);
                entry.addBinary(1, inner.toByteArray());
            },
            entry =>
            {
                Dictionary<int, List<int>> packs = [];
                new RecordMessage(RecordMessage.ReadNested(entry, 1)).Entries<KeyValuePair<int, List<int>>>(packsKey,
                    packsKey + 2, null, WritePack, pack => packs[pack.getInt(0, Missing)] = [.. pack.getArrayInt(1) ?? []]);
                return ((RecommendPackMng.TYPE)entry.getInt(0, Missing), packs);
            });

    static void WritePack(FBEncode entry, KeyValuePair<int, List<int>> pack)
    {
        entry.addInt(0, pack.Key);
        entry.addArrayInt(1, pack.Value);
    }

    /// <summary>Guns that are missing in the message keep their default skins.</summary>
    void SerializeSkins(RecordMessage message)
    {
        var skins = message.Table(QX_USERDATA_KEY_GUN_SKIN_DATA_LENGTH, gunSkinData, WriteSkins, ReadSkins);
        if (!message.IsReading)
            return;
        gunSkinData = Game.InitDefaultGunSkin();
        foreach (var (gun, skin) in skins)
            gunSkinData[gun] = skin;
        MigrateSkins();
    }

    static void WriteSkins(FBEncode entry, string gun, SkinData skins)
    {
        entry.addString(0, gun);
        entry.addInt(1, skins.GunID);
        entry.addInt(2, skins.SelectedIndex);
        new RecordMessage(entry).Entries(SkinParts, SkinParts + 1, skins.PartInfo,
            (part, pieces) => RecordMessage.Write(part, [pieces.Key, pieces.Value]), _ => { });
    }

    static (string, SkinData) ReadSkins(FBDecode entry)
    {
        var skins = new SkinData(entry.getInt(1, Missing), entry.getInt(2, Missing), []);
        new RecordMessage(entry).Entries<int>(SkinParts, SkinParts + 1, null, (_, _) => { },
            part => skins.AddPart(part.getInt(0, Missing), part.getInt(1, Missing)));
        return (RecordMessage.ReadText(entry, 0), skins);
    }

    /// <summary>The player's variant in each A/B test. If the table in a message is empty, four of them may have their own keys.</summary>
    void SerializeVariants(RecordMessage message)
    {
        message.Table(QX_USERDATA_KEY_AB_TESTING_INFOS_LENGTH, ref abTestingInfo);
        if (!message.IsReading || abTestingInfo.Count > 0)
            return;
        (string, int)[] campaigns = [("RankingSystem", 168), ("StarterPack", 164), ("ItemPrice", 165), ("ChallengeMode", 166)];
        foreach (var (campaign, key) in campaigns)
        {
            string? variant = null;
            message.Field(key, ref variant);
            abTestingInfo[campaign] = variant ?? "";
        }
    }

    void SerializeEventQuests(RecordMessage message)
    {
        if (EventStatics.Form != EventForm.FORM1)
            return;
        eventQuestData = SerializeQuests(message, QX_USERDATA_KEY_CURRENT_EVENT_QUEST_DATA_LENGTH, eventQuestData,
            quest => quest.Values, EventQuestData.From);
        message.Field(LazyEventController.crtUserDataEventQuestDataClaimBigRewardCodeNumber, ref eventQuestClaimedBigReward);
        message.Field(LazyEventController.crtUserDataEventQuestDataNewFeatureCodeNumber, ref eventQuestNewFeature);
    }

    void SerializeEvent(RecordMessage message)
    {
        message.Field(LazyEventController.crtUserDataEventTokenCodeNumber, ref lazyEventTokens, defaultValue: 0);
        message.Field(LazyEventController.crtUserDataEventIsPaidUserCodeNumber, ref isLazyEventPaidUser);
        message.Field(LazyEventController.crtUserDataEventHadGetLoginRewardCodeNumber, ref hadGetLoginReward);
        message.Field(LazyEventController.crtUserDataEventHaveX2TokenCodeNumber, ref havex2Token);
        if (EventStatics.Form == EventForm.FORM1)
        {
            message.Field(LazyEventController.crtUserDataEventSilverBoxOpenedCodeNumber, ref SilverBoxOpened, defaultValue: 0);
            message.Field(LazyEventController.crtUserDataEventGoldBoxOpenedCodeNumber, ref GoldenBoxOpened, defaultValue: 0);
            skinPackListPurchased =
                message.List(LazyEventController.crtUserDataEventSkinPackListPurchasedCodeNumber, skinPackListPurchased);
        }
        if (EventStatics.Form == EventForm.FORM2)
            claimRankRewardEvent2 =
                message.List(LazyEventController.crtUserDataEventClaimedRankRewardCodeNumber, claimRankRewardEvent2);
        if (EventStatics.EVENT_BOSS_CHALLENGE)
        {
            message.Field(LazyEventController.crtUserDataEventFrankensteinScoreCodeNumber,
                ref lazyEventFrankensteinScore, defaultValue: 0);
            claimRewardFrankensteinEvent =
                message.List(LazyEventController.crtUserDataEventClaimFrankensteinEventCodeNumber, claimRewardFrankensteinEvent);
            message.Field(LazyEventController.crtUserDataEventFrankensteinBattleIdCodeNumber,
                ref frankensteinBattelId, defaultValue: 0);
        }
        if (message.IsReading || !string.IsNullOrEmpty(lazyEventCDNSuffix))
            message.Field(LazyEventController.crtUserDataEventCDNSuffix, ref lazyEventCDNSuffix);
    }

    void SerializeOffers(RecordMessage message)
    {
        if (Server.hasSpecialOfferFromServer)
        {
            int offer = Server.currentSpecialOfferCodeNumber;
            message.Field(QX_USERDATA_KEY_SPECIAL_OFFER_PACK1 + offer, ref isBoughtCurrentSpeicalOfferPack1);
            message.Field(QX_USERDATA_KEY_SPECIAL_OFFER_PACK2 + offer, ref isBoughtCurrentSpeicalOfferPack2);
        }
        if (Server.hasSpecialOfferForm2FromServer)
        {
            int offer = Server.currentSpecialOfferForm2CodeNumber;
            message.Field(QX_USERDATA_KEY_SPECIAL_OFFER_FORM2_PACK1 + offer, ref isBoughtCurrentSpeicalOfferForm2Pack1);
            message.Field(QX_USERDATA_KEY_SPECIAL_OFFER_FORM2_PACK2 + offer, ref isBoughtCurrentSpeicalOfferForm2Pack2);
        }
    }

    void SerializeMiniEvents(RecordMessage message)
    {
        string? events = MiniEventDataToString();
        message.Field(LazyEventController.crtUserDataMiniEventStoreDataCodeNumber, ref events);
        if (message.IsReading)
            MiniEventDataFromString(events);
    }

    public string MiniEventDataToString() => crossbowminieventdata.Count == 0
        ? MiniEventStoreData.EmptyList
        : string.Concat(crossbowminieventdata.Select(progress => $"{progress}|"));

    /// <summary>A text without data does not change the list.</summary>
    public void MiniEventDataFromString(string? text)
    {
        if (!string.IsNullOrEmpty(text) && text != MiniEventStoreData.EmptyList)
            crossbowminieventdata = [.. text.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(MiniEventStoreData.Parse)];
    }
}
