using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

public class AchievementScreenTests : PlayTest
{
    static bool ClaimFirst()
    {
        var completedRow = SceneObject.FindFirst<GuiAchievementEvent>()
            ?.GetComponentsInChildren<AchievementItem>().Find(static row => row.groupCompleted.ActiveSelf);
        if (completedRow == null)
            return false;
        PointerEvents.Click(completedRow.groupCompleted.Transform.Find("Claim")!.SceneObject);
        return true;
    }

    [Fact]
    public void A_claim_pays_once_and_unlocks_the_next_tier()
    {
        int before = 0, next = 0;
        PlayOnMap(1500,
            () =>
            {
                Game.achievementManager!._Counter(AchievementType.Headshot, 60);
                before = Game.payMoney;
                GuiManager.FindMap()!.OpenAchievement();
                return true;
            },
            ClaimFirst,
            () => !ClaimFirst(),
            () =>
            {
                next = QAchievementManager.GetCurrAchievementByType(AchievementType.Headshot)!.achievementId;
                return true;
            });
        var first = ConfigManager.instance.configAchievement.GetFirsttAchievementByType((int)AchievementType.Headshot)!;
        Assert.Equal((before + first.rewardGold, 0), (Game.payMoney, Game.userData.currAchievementData![AchievementType.Headshot]));
        Assert.Equal([first.achievementId], Game.userData.listAchievedId!);
        Assert.Equal(first.achievementId + 1, next);
    }
    /// <summary>A claim resets the count, and the player's current value is then measured again.</summary>
    [Fact]
    public void A_rank_that_was_reached_long_ago_counts_for_the_next_tier()
    {
        AchievementType[] kinds = [AchievementType.ReachRank, AchievementType.UnlockBoost, AchievementType.UnlockGun];
        string[] counts = [];
        PlayOnMap(1500,
            () => Do(() =>
            {
                Game.userData.level = 3;
                foreach (var kind in kinds)
                    Game.userData.currAchievementData![kind] = 0;
                GuiManager.FindMap()!.OpenAchievement();
            }),
            () => Do(() => counts = [.. SceneObject.FindFirst<GuiAchievementEvent>()!.GetComponentsInChildren<AchievementItem>()
                .Where(row => kinds.Contains((AchievementType)row.achieRecord!.objectiveType)).Select(static row => row.numbers.Text.Split(' ')[0])]));
        Assert.Equal(["3", "3", "3"], counts);
    }

    [Fact]
    public void Claimed_achievements_are_reported_when_the_service_record_opens()
    {
        const int Claimed = 1;
        bool isReported = false;
        PlayOnMap(1500,
            () => Do(() =>
            {
                Game.gPGSManager.SignIn(static _ => { });
                Game.userData.listAchievedId = [Claimed];
                Game.OpenAchievement();
            }),
            () => Do(() => isReported =
                Game.gPGSManager.GetAchievement(ConfigManager.instance.configAchievement.GetAchievement(Claimed)!.IdGoogleAchi)!.isUnlocked));
        Assert.True(isReported);
    }
}
