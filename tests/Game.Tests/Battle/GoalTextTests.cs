using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests the texts that describe the goal, before the battle and at its start.</summary>
public class GoalTextTests : GameTest
{
    [Theory]
    [InlineData(ChallengeType.ClearTheMap, "Clear the area", "Clear the area")]
    [InlineData(ChallengeType.Survive, "Survive for 75 s", "Survive\n01 : 15")]
    [InlineData(ChallengeType.KillZombieByType, "Kill 75 of this kind: Dog zombie", "Kill\nDog zombie: 75")]
    [InlineData(ChallengeType.KillAnyZombie, "Zombies to kill: 75", "Zombies to kill: 75")]
    [InlineData(ChallengeType.FindAndKill, "Find and kill: 75", "Find and kill: 75")]
    [InlineData(ChallengeType.Protect, "Protect Clear the area", "Protect Clear the area")]
    [InlineData(ChallengeType.KillZombieAsMostAsPossible, "", "Kill as many as you can")]
    public void Each_goal_has_its_text(ChallengeType type, string before, string atStart)
    {
        var goal = new ConfigChallengeMissionRecord { challengetype = (byte)type, count = 75, zombie = (ushort)ZombieModel.Dog, victimenameid = 5317 };
        var checker = new ChallengeChecker();
        checker.Init(goal);
        Assert.Equal((before, atStart), (GoalTexts.DescribeGoal(goal), GoalTexts.Left(checker)));
    }
}
