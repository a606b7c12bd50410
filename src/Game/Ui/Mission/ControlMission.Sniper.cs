namespace QProject;

/// <summary>The sniper mode: one battle after the other, each with a goal of its own.</summary>
public sealed partial class ControlMission
{
    /// <summary>The rank that opens the mode.</summary>
    public const int SniperRank = 7;

    internal void ShowMissionSniperInfo()
    {
        if (Game.Mode.Battle(0) is not { } battle)
            return;
        ShowMe();
        ShowBattle(battle, battle.battleInfoID, Describe(battle));
        ShowLentGun();
        if (Game.level < SniperRank)
            ShowLock(QUtil.ParseString(TextId.OpensAtRank, SniperRank), QUtil.GetString(TextId.WayToRank));
    }

    /// <summary>What has to be done to win a battle; empty where that goes without saying.</summary>
    public static string GetBattleChallengeDes(BattleConfig battle) =>
        Tables.configChallengeMission.GetConfigByID(battle.ChallengeId) is { } goal
        && (Game.Mode is SniperMode || goal.challengetype != (int)ChallengeType.ClearTheMap)
            ? GoalTexts.Whole(goal)
            : "";
}
