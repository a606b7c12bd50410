using Morvane.Engine;
using QProject;
using Xunit;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Analytics;

/// <summary>Tests how players are assigned to groups and campaigns.</summary>
public class GroupTests : GameTest
{
    const string SavedKey = "ABTestingTypes";

    ABTestingManager Groups => Record.abTestingManager!;

    static int Registrations => ReportLog.Latest.Count(static report => report.Name == "ABTesting PromoPack CreateRole");

    [Theory]
    [InlineData(null, 9, 3, 3)]                     // drawn at random
    [InlineData("A;B;A;", 9, 0, 0)]                 // kept
    [InlineData("A;EDITOR;a;", 9, 2, 3)]            // unknown groups are drawn again
    [InlineData(null, 6, 2, 3)]
    public void Missing_groups_are_drawn_on_the_device_and_reported_once(string? saved, int version, int missing, int reports)
    {
        Record.newUserVersion = version;
        if (saved != null)
            Preferences.SetText(SavedKey, saved);
        int requestCount = 0;
        HttpClient.instance.server = (command, _) =>
        {
            requestCount += command == QXCmd.QX_CMD_ASK_AB_TYPE ? 1 : 0;
            return (HttpClient.NoNetwork, null);
        };
        Groups.Init(forceOffline: false);
        string groups = Groups.GetContentData();
        Assert.Equal(missing > 0 ? 1 : 0, requestCount);
        Assert.DoesNotContain("NONE", groups);
        Assert.Equal(groups, Preferences.GetText(SavedKey));
        if (version < 7)
            Assert.EndsWith(";B;", groups);         // players of older versions keep the old missions
        Assert.Equal(reports, Registrations);
        Groups.Init(forceOffline: false);
        Assert.Equal((groups, reports), (Groups.GetContentData(), Registrations));
    }

    [Fact]
    public void The_groups_of_the_server_take_precedence()
    {
        Record.newUserVersion = 9;
        Preferences.SetText(SavedKey, "A;;;");
        var response = new FBEncode();
        response.addString(2, "\"B\"");
        response.addString(3, "A");
        string? requestedGroups = null;
        HttpClient.instance.server = (_, request) =>
        {
            var message = new FBDecode();
            message.decode(request);
            requestedGroups = message.getString(QXKeys.QX_PROTOCOL_KEY_AB_TYPE, null);
            return (HttpClient.Success, response.toByteArray());
        };
        Groups.Init(forceOffline: false);
        Assert.Equal(("1;2;", "A;B;A;"), (requestedGroups, Groups.GetContentData()));
    }

    [Fact]
    public void Groups_of_another_device_are_taken_over_without_a_report()
    {
        Record.newUserVersion = 3;
        new ABTestingManager().LoadFromRawData("\"A;A;A;B;B;\"");
        Assert.Equal(("A;A;B;", 0), (Preferences.GetText(SavedKey), Registrations));
    }

    [Fact]
    public void Groups_are_drawn_with_the_right_probabilities()
    {
        int countAt50 = 0, countAt10 = 0;
        for (int i = 0; i < 4000; i++)
        {
            countAt50 += Groups.GetTypeRandom(ABTestingManager.ABTestingRandomType.TYPE_50_50) == ABTestingManager.ABTestingType.A ? 1 : 0;
            countAt10 += Groups.GetTypeRandom(ABTestingManager.ABTestingRandomType.TYPE_10_90) == ABTestingManager.ABTestingType.A ? 1 : 0;
        }
        Assert.InRange(countAt50, 1800, 2200);
        Assert.InRange(countAt10, 300, 500);
    }

    /// <summary>Campaigns without a variant get one when the player enters the game. Existing variants are kept.</summary>
    [Theory]
    [InlineData("RankingSystem", "", "C")]
    [InlineData("StarterPack", "", "J")]
    [InlineData("ItemPrice", "", "A")]
    [InlineData("PiggyBank", "", "A")]
    [InlineData("ChallengeMode", "on", "on")]
    [InlineData("ChallengeMode", null, "off")]
    [InlineData("WMVideoAdsOffer", "", "on")]
    [InlineData("WMVideoAdsOffer", "off", "off")]
    [InlineData("RankingSystem", "no_ab_test", "no_ab_test")]
    public void Each_campaign_gets_its_variant(string campaign, string? stored, string variant)
    {
        if (stored == null)
            Record.abTestingInfo.Remove(campaign);
        else
            Record.abTestingInfo[campaign] = stored;
        Game.EnterGameTrigger();
        Game.CallEnterGameTrigger();
        Assert.Equal(variant, Record.abTestingInfo[campaign]);
        Assert.Equal((campaign, variant) != ("WMVideoAdsOffer", "off"), GuiWatchVideo2.isEnableGuiWatchVideoFromDeltaDNA);
        Assert.NotEmpty(ConfigManager.instance.configBattle.records);
        AssertNoFaults(Log.Errors);
    }
}
