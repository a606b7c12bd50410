using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config.Rules;

/// <summary>Checks quests, ranks and all random rewards.</summary>
public class RewardRules : TableRules
{
    [Fact]
    public void Probabilities_add_up_to_100_percent()
    {
        static void AssertSumIs100<TRow>(IEnumerable<TRow> rows, Func<TRow, float> getProbability, Func<TRow, object>? group = null) =>
            Assert.All(rows.GroupBy(group ?? (_ => "all")), rows => Assert.Equal(100, rows.Sum(getProbability), 0.001));

        AssertSumIs100(Tables.configLoadingTip, tip => tip.Percent);
        AssertSumIs100(Tables.configGiftReward, gift => gift.percent);
        AssertSumIs100(Tables.configGiftRewardHome, gift => gift.percent);
        AssertSumIs100(Tables.configLootBox, box => box.DropRate);
        AssertSumIs100(Tables.configTGItem, prize => prize.freeSpinRate0, prize => prize.spinPanelID);
        AssertSumIs100(Tables.configTGItem, prize => prize.freeSpinRate1, prize => prize.spinPanelID);
        AssertSumIs100(Tables.configTGItem, prize => prize.goldSpinRate0, prize => prize.spinPanelID);
        AssertSumIs100(Tables.configTGItem, prize => prize.goldSpinRate1, prize => prize.spinPanelID);
        AssertSumIs100(Tables.configEventGunTrialRewardForm1, reward => reward.percent, reward => reward.RankId);
        AssertSumIs100(Tables.configEventGunTrialRewardForm2, reward => reward.percent, reward => reward.RankId);
        foreach (var gun in Tables.configItem)
        {
            AssertSumIs100(Tables.configEndlessRewardRandom.GetRewardRandomByGunId(gun.idItem), prize => prize.Rate);
            AssertSumIs100(Tables.configEndlessRewardRandomOpt2.GetRewardRandomByGunId(gun.idItem), prize => prize.Rate);
        }
        // Loading has already summed up these weights.
        Assert.All(Tables.configDailyQuest, (quests, table) =>
            Assert.True(quests.Last().rate == 100, $"the weights of the quests in table {table} add up to {quests.Last().rate}"));
        Assert.Equal(100, Tables.configEventQuest.Last().rate);
    }

    [Fact]
    public void The_wave_bonus_has_a_prize_in_every_slot_for_every_gun() => Assert.All(
        from table in new[] { Tables.configEndlessRewardRandom, Tables.configEndlessRewardRandomOpt2 }
        from gun in Tables.configItem
        select (table, gun),
        pair => Assert.Equal(pair.table.Max(prize => prize.Option), pair.table.GetRewardRandomByGunId(pair.gun.idItem).Count));

    /// <summary>The mission can be repeated without limit.</summary>
    [Fact]
    public void The_last_sniper_mission_pays_no_gold() => Assert.Equal(0, Tables.configBattleSniper.Last().paymoney);

    /// <summary>
    /// Spinning a reel without limit must not make a profit, nor be cheaper than the store, even with the milestone rewards.
    /// </summary>
    [Theory]
    [InlineData(TGItemPanel.TimingGiftCash)]
    [InlineData(TGItemPanel.TimingGiftGold)]
    [InlineData(TGItemPanel.TimingGiftConsumable)]
    public void A_spin_for_gold_wins_less_than_it_costs(TGItemPanel reel)
    {
        float averagePrize = Tables.configTGItem.GetAllItemOfSpin((byte)reel)
            .Sum(static prize => prize.amount * GetPriceInGold(prize) * prize.goldSpinRate1 / 100);
        var milestones = Tables.configTGBonusRule.GetAllConfig();
        float milestonePerSpin = (float)milestones.Where(static milestone => milestone.rewardtype == 1).Sum(static milestone => milestone.rewardvalue)
            / milestones.Max(static milestone => milestone.numSpin);
        Assert.InRange(averagePrize + milestonePerSpin, 0, TGConst.cost[(int)reel] - .1f);
    }

    /// <summary>Returns the price of one piece in the store.</summary>
    static float GetPriceInGold(ConfigTGItemData prize)
    {
        static int GetAmount(PurchaseItems pack) => Tables.configBasicGamePack.GetConfigByPaymentIdx((short)pack)!.value;
        float GetPiecePrice(ConfigRecommendPack packs, ConfigRecommendPackItem items) =>
            packs.records.Find(pack => pack.purchaseId == -prize.giftTypeId) is { } pack ? pack.price / items.GetListItemByPackID(pack.index)[0].amount : 0;
        return prize.giftType switch
        {
            "AddPayMoney" => 1,
            "AddGameMoney" => (float)GetAmount(PurchaseItems.PayMoney005USD) / GetAmount(PurchaseItems.GameMoney005USD),
            _ => GetPiecePrice(Tables.configSupportItemPack, Tables.configSupportItemPackItem)
                + GetPiecePrice(Tables.configSupportBoostPack, Tables.configSupportBoostPackItem),
        };
    }

    /// <summary>A player who receives more gold at once than the source can pay is reported as a possible cheater.</summary>
    [Fact]
    public void Earned_or_bought_gold_is_never_reported_as_cheating()
    {
        static IEnumerable<int> GetGoldOfPacks(RecommendPackMng.TYPE family) => RecommendPackMng.GetConfigRecommendSet(family)!.Packs
            .Select(pack => QSystem.instance.GetPromoPackItemsByPackID(pack.index, (int)family).goldAmount);

        AssertNoFaults(
            from source in new (TrackingManager.GoldReceivedSource From, IEnumerable<int> Gold)[]
            {
                (TrackingManager.GoldReceivedSource.DAILY_QUEST,
                    Tables.configDailyQuest.SelectMany(quests => quests).Select(quest => quest.gold + quest.goldBonus)),
                (TrackingManager.GoldReceivedSource.ACHIEVEMENT, Tables.configAchievement.Select(tier => (int)tier.rewardGold)),
                (TrackingManager.GoldReceivedSource.RANK_UP, Tables.configLevelUp.Select(rank => (int)rank.payMoney)),
                (TrackingManager.GoldReceivedSource.SPECIAL_OFFERS, GetGoldOfPacks(RecommendPackMng.TYPE.SPECIALOFFERS)),
                (TrackingManager.GoldReceivedSource.PROMO_PACK, GetGoldOfPacks(RecommendPackMng.TYPE.PERMANENT)),
            }
            from gold in source.Gold
            where gold > (int)source.From
            select $"{source.From}: {gold} gold");
    }

    [Fact]
    public void Ids_have_no_gaps()
    {
        Assert.True(AreConsecutive(1, Tables.configLevelUp.Select(rank => (int)rank.level)));
        Assert.True(AreConsecutive(1, Tables.configQuestMission.Select(rank => rank.missionId)));
        Assert.True(AreConsecutive(1, Tables.configUpgradeArmor.Select(level => level.level)));
        Assert.True(AreConsecutive(1, Tables.configRankIcon.Select(rank => (int)rank.ID)));
        Assert.True(AreConsecutive(1, Tables.configDailyBonus.Select(day => (int)day.day)));
        Assert.True(AreConsecutive(1, Tables.configBasicGamePack.Select(pack => (int)pack.index)));
        Assert.True(AreConsecutive(1, Tables.configTutorial.Select(step => (int)step.step)));
        Assert.True(AreConsecutive(1, Tables.configTutorialSniper.Select(step => (int)step.step)));
        Assert.Equal([3, 7, 14], Tables.configRecallNotification.Select(recall => recall.time));
        Assert.Equal(Enumerable.Range(1, 9).Select(i => 5 * i), Tables.configEndlessReward.Select(reward => reward.Wave));
        Assert.All(Enumerable.Range(1, 22), limit => Assert.NotNull(Tables.configLimitAds.GetIDAdsRecords(limit)));
        Assert.True(Tables.configLoadingTip.count >= 16);
    }

    [Fact]
    public void Ranks_continue_after_the_last_row()
    {
        int last = Tables.configLevelUp.count;
        int GetReward(int rank) => Tables.configLevelUp.GetConfigByLevel(rank)!.gameMoney;
        Assert.True(GetReward(last + 5) > GetReward(last));
        Assert.InRange(GetReward(256), GetReward(last), 100 * GetReward(last));       // the first rank that does not fit into a byte
        last = Tables.configQuestMission.count;
        Assert.Equal(last + 5, Tables.configQuestMission.GetMissionRecord(last + 5)!.missionId);
    }

    [Fact]
    public void The_first_battle_leads_to_the_second_rank()
    {
        var first = Tables.configQuest.Take(3).ToList();
        Assert.Equal([(QuestType.TakeBattle, 1), (QuestType.WinBattle, 1), (QuestType.KillZombies, 3)],
            first.Select(quest => ((QuestType)quest.questType, quest._counter)));
        Assert.InRange(Tables.configQuestMission.GetMissionRecord(1)!.numberOfSkull, 1, first.Sum(quest => quest.skull));
    }

    [Fact]
    public void There_are_enough_repeatable_quests_and_all_can_be_completed()
    {
        Assert.True(Tables.configQuest.Count(quest => quest.loop != 0) >= 5);
        // The game does not count these.
        Assert.DoesNotContain(Tables.configQuest, quest => (QuestType)quest.questType is QuestType.Payment or QuestType.FreeGold);
        Assert.DoesNotContain(Tables.configDailyQuest.SelectMany(quests => quests),
            quest => (DailyQuestType)quest.questType
                is DailyQuestType.PlayVideo or DailyQuestType.ShareAchievement or DailyQuestType.InviteFriend);
        // With less, the skip dialog would open each time.
        Assert.All(Tables.configQuest, quest => Assert.True(quest.battleSkip >= 4));
    }

    [Fact]
    public void Only_the_last_tier_of_an_achievement_repeats() => AssertNoFaults(
        from kind in Tables.configAchievement.GroupBy(tier => tier.objectiveType)
        from tier in kind.SkipLast(1)
        where tier.loop != 0
        select $"achievement {tier.achievementId}");

    [Fact]
    public void Texts_that_tables_name_exist() => AssertNoFaults(
    [
        .. FindMissingTexts(Tables.configQuest, quest => quest.descId, quest => quest.idObjectName),
        .. FindMissingTexts(Tables.configQuestType, type => type.questHintIDString),
        .. FindMissingTexts(Tables.configDailyQuest.SelectMany(quests => quests), quest => quest.descId),
        .. FindMissingTexts(Tables.configEventQuest, quest => quest.descId),
        .. FindMissingTexts(Tables.configAchievement, tier => tier.nameId, tier => tier.descId, tier => tier.IdObjectName),
        .. FindMissingTexts(Tables.configLevelUp, rank => rank.idNameRank),
        .. FindMissingTexts(Tables.configPosition, position => position.nameIDAtPos),
        .. FindMissingTexts(Tables.configDefaultIcon, point => point.nameMapID),
        .. FindMissingTexts(Tables.configInfoZB, info => info.IdString),
        .. FindMissingTexts(Tables.configBasicGamePack, pack => pack.idText),
        .. FindMissingTexts(Tables.configItemSkin, skin => skin.nameID, skin => skin.hintID),
        .. FindMissingTexts(Tables.configHandSkin, glove => glove.nameID, glove => glove.hintID),
        .. FindMissingTexts(Tables.configItemSkin.AsEnumerable<SkinRecord>().Concat(Tables.configHandSkin)
                .SelectMany(skin => skin.detailID.Split(';', StringSplitOptions.RemoveEmptyEntries)),
            line => int.Parse(line.Split(':')[1])),
    ]);

    [Fact]
    public void Points_of_the_map_have_a_position_and_an_icon() => Assert.All(Tables.configDefaultIcon, point =>
    {
        Assert.NotNull(Tables.configPosition.GetConfigByID(point.idPosition));
        Assert.NotNull(Tables.configIconOnMapUI.GetConfigByID(point.iconID));
    });

    [Fact]
    public void Gun_trials_refer_to_existing_battles() => AssertNoFaults(
        from gun in Tables.configGunTrainMissionDetail
        from battle in Enumerable.Range(gun.battleMin, gun.battleMax - gun.battleMin + 1)
        where Tables.configItem.GetConfigByID(gun.gunId) == null || Tables.configGunTrainBattle.GetConfigByID(battle) == null
        select $"{gun.gunName}: battle {battle}");

    static IEnumerable<string> FindMissingTexts<TRow>(IEnumerable<TRow> rows, params Func<TRow, int>[] texts) =>
        from row in rows
        from text in texts
        where text(row) != 0 && !HasText(text(row))
        select $"{typeof(TRow).Name}: there is no text {text(row)}";
}
