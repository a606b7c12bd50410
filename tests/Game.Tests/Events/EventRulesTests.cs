using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests crates, ranks and the boss challenge of a live event.</summary>
public class EventRulesTests : GameTest
{
    readonly LazyEventController rules;

    public EventRulesTests()
    {
        rules = new SceneObject("Event").AddComponent<LazyEventController>();
        (EventStatics.Form, EventStatics.EVENT_BOSS_CHALLENGE) = (EventForm.FORM1, true);
    }

    [Fact]
    public void Every_tenth_crate_is_a_big_win_and_owned_skins_are_not_drawn()
    {
        Assert.Equal([10, 20], Enumerable.Range(0, 25).Where(opened => rules.isRoundBigWin(LazyEventCrate.CHEAP, opened)));
        RandomSource.SetSeed(5);
        var drawn = Enumerable.Range(0, 5000)
            .SelectMany(_ => rules.GetRewards(LazyEventCrate.EPIC, 10, isEventFreeUser: true, isOwnFarmSkin: true, isOwnPaySkin: false) ?? [])
            .ToList();
        Assert.DoesNotContain(drawn, static reward => reward.rewardId == (int)LazyEventRewardEnum.FARM_SKIN);
        Assert.InRange(drawn.Count(static reward => reward.rewardId == (int)LazyEventRewardEnum.PAY_SKIN), 60, 140);
        Assert.Equal(5000, drawn.Count(static reward => reward.rewardId == (int)LazyEventRewardEnum.CASH));
    }

    [Fact]
    public void Ranks_pay_once_and_secret_ranks_only_to_paying_players()
    {
        EventStatics.Form = EventForm.FORM2;
        Record.lazyEventTokens = 2400;
        int claimable = rules.NumOfRewardAvailable();
        rules.SetClaimRewardRank(4);
        Assert.Equal(claimable - 1, rules.NumOfRewardAvailable());
        Record.lazyEventTokens = 5000;
        Assert.Equal(claimable - 1, rules.NumOfRewardAvailable());
        Record.isLazyEventPaidUser = true;
        Assert.Equal(claimable + 2, rules.NumOfRewardAvailable());
        Assert.Equal(2400, rules.numberTokenToUnlockSecretMode());
    }

    [Fact]
    public void The_boss_challenge_repeats_its_battles_and_pays_each_score_once()
    {
        int[] battles = [.. rules.configBattleFrankenstein!.records.Select(static battle => battle.battleInfoID)];
        Assert.Equal((battles[0], battles[^1], 0),
            (rules.GetNextBattleFrankenstein(battles[^1]), rules.GetPreBattleFrankenstein(battles[0]), rules.GetNextBattleFrankenstein(-5)));
        Assert.Equal((0, 1, 1),
            (rules.GetCurRankReachedFrankensteinEvent(49), rules.GetCurRankReachedFrankensteinEvent(50), rules.GetCurRankReachedFrankensteinEvent(149)));
        int cash = Game.gameMoney;
        for (int i = 0; i < 2; i++)
            rules.GiveRewardFrankenstein(rules.GetFrankensteinRewardList()[0]);
        Assert.Equal(cash + 20000, Game.gameMoney);
        EventStatics.EVENT_BOSS_CHALLENGE = false;
        rules.ForceGetRewardFromFrankEvent(LazyEventRewardEnum.GLOVE);
        Assert.NotEmpty(Record.listHandSkin!);
    }
}
