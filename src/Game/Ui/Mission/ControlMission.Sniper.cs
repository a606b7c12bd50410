namespace QProject;

// The sniper mode: battles in a fixed order, each with its own goal.
public sealed partial class ControlMission
{
    /// <summary>Rank that unlocks the mode.</summary>
    public const int SniperRank = 7;

    internal void ShowMissionSniperInfo()
    {
        if (Game.Mode.Battle(0) is not { } battle)
            return;
        ShowMe();
        ShowBattle(battle, battle.battleInfoID, Describe(battle));
        ShowLentGun();
        if (Game.level < SniperRank)
            ShowLock(QUtil.ParseString(TextId.UnlocksAtRank, SniperRank), QUtil.GetString(TextId.HowToReachRank));
    }

    /// <summary>Returns the goal of a battle; empty if it is only to kill all zombies, except in the sniper mode.</summary>
    public static string GetBattleChallengeDes(BattleConfig battle) =>
        Tables.configChallengeMission.GetConfigByID(battle.ChallengeId) is { } goal
        && (Game.Mode is SniperMode || goal.challengetype != (int)ChallengeType.ClearTheMap)
            ? GoalTexts.DescribeGoal(goal)
            : "";
}
