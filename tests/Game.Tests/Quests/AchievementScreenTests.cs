using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

public class AchievementScreenTests : PlayedGame
{
    static bool ClaimFirst()
    {
        var reached = SceneObject.FindFirst<GuiAchievementEvent>()?.GetComponentsInChildren<AchievementItem>().Find(static row => row.groupCompleted.ActiveSelf);
        if (reached == null)
            return false;
        Touching.Click(reached.groupCompleted.Transform.Find("Claim")!.SceneObject);
        return true;
    }

    [Fact]
    public void A_claim_pays_once_and_brings_the_next_tier()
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
}
