using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests when the map offers a trial gun, and which.</summary>
public class GunTrialTests : GameTest
{
    static readonly DateTime today = new(2026, 1, 1, 20, 0, 0);

    static GunTrainManager Trials => GunTrainManager.instance;

    BattleConfig? Trial => ConfigManager.instance.configGunTrainBattle.GetConfigByID(Record.MissionTrialId);

    void SetUp(int mission)
    {
        ConfigManager.instance.Init();
        Clock.StartAt(today);
        Record.curIndexMission = mission;
    }

    [Fact]
    public void Each_section_of_the_campaign_offers_its_trial_gun_once_for_one_day()
    {
        SetUp(mission: 2);
        Trials.CheckCreateMissionByCampaign();
        Assert.Equal(GunInfos.GUNID.M3S90, (GunInfos.GUNID)Trial!.suggestGun);

        Trials.CheckRefreshMissionByNewDay();
        Assert.NotNull(Trial);
        Clock.StartAt(today.AddHours(5));           // it is the next day, but 24 hours have not passed
        Trials.CheckRefreshMissionByNewDay();
        Assert.Null(Trial);

        Record.curIndexMission = 3;                 // still the same section
        Trials.CheckCreateMissionByCampaign();
        Assert.Null(Trial);
    }

    [Fact]
    public void Buying_the_trial_gun_ends_the_trial()
    {
        SetUp(mission: 2);
        Trials.CheckCreateMissionByCampaign();
        Assert.False(Trials.EndTrialOfBoughtGun());
        Game.Grant(new Reward(RewardKind.Gun, Trial!.suggestGun, 1), "shop");
        Assert.True(Trials.EndTrialOfBoughtGun());
        Assert.Equal((null, 1), (Trial, Record.HaveTrialMissionInDay));
    }

    [Fact]
    public void After_some_time_the_next_better_gun_is_offered_as_a_trial()
    {
        SetUp(mission: 1);
        Record.FirstTimeGunTrial = false;
        Trials.Init();
        Trials.CheckCreateMissionByTime();
        Assert.Null(Trial);                         // not immediately after the start

        RunFor(121, frameSeconds: 0.1f);
        int expectedGun = Assert.Single(Trials.GetListGunCanTrial());
        Trials.CheckCreateMissionByTime();
        Assert.Equal(expectedGun, Trial!.suggestGun);
        Assert.False(Game.CheckHaveGun(expectedGun));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void The_gun_of_the_starter_pack_can_be_tried_in_its_skin_while_the_pack_is_offered(bool isOffered, bool byCampaign)
    {
        SetUp(mission: 5);
        (Record.curPromo, Record.lastTimeOpenPromoPack) = (isOffered ? 0 : 1, today.Ticks);
        int gun = GunTrainManager.TrialGunIDOnStarterPack;
        if (byCampaign)
            Trials.CheckCreateMissionByCampaign();
        else
            Trials.CheckCreateMissionByGunSaleOff(gun);
        Assert.True(GunTrainManager.IsLent(gun));
        Assert.Equal(isOffered ? GunTrainManager.TrialSkinIndexOnStarterPack : 0, Record.GunTrialSkin);
    }

    [Fact]
    public void Owned_guns_are_offered_as_trials_only_with_another_skin()
    {
        SetUp(mission: 2);
        const int Gun = (int)GunInfos.GUNID.M3S90;
        Game.Grant(new Reward(RewardKind.Gun, Gun, 1), "shop");
        Assert.False(Trials.CreateGunTrialMission(Gun));
        Record.GunTrialSkin = 1;                    // an owned gun may be offered with another skin
        Assert.True(Trials.CreateGunTrialMission(Gun));
    }

    [Fact]
    public void A_trial_skin_is_equipped_but_never_saved()
    {
        SetUp(mission: 2);
        int gun = GunTrainManager.TrialGunIDOnStarterPack;
        var skins = Record.gunSkinData[ConfigManager.instance.configItem.GetPicNameFromID(gun)!];
        (Record.GunTrialSkin, Game.missiontype) = (GunTrainManager.TrialSkinIndexOnStarterPack, MissionType.Trial);
        Assert.True(Trials.CreateGunTrialMission(gun));
        Trials.OnPlayClick();
        Assert.Equal((6, 0), (skins.CurrentIndex, SkinData.Parse(skins.ToString()).CurrentIndex));
        Trials.ReStoreUsedSkin();
        Assert.Equal(0, skins.CurrentIndex);
    }
}
