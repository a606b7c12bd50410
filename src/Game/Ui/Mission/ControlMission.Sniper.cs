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
        ShowBattle(battle, battle.battleInfoID, GetBattleChallengeDes(battle));
        ShowLentGun();
        if (Game.level < SniperRank)
            ShowLock(QUtil.ParseString(5248, SniperRank), QUtil.GetString(5249));
    }

    /// <summary>What has to be done to win a battle; empty where that goes without saying.</summary>
    public static string GetBattleChallengeDes(BattleConfig battle)
    {
        if (ConfigManager.instance.configChallengeMission.GetConfigByID(battle.ChallengeId) is not { } task)
            return "";
        return task.challengetype switch
        {
            1 => Game.Mode is SniperMode ? QUtil.GetString(5317) : "",
            2 => QUtil.ParseString(5318, task.count),
            3 => QUtil.ParseString(5322, task.count, QUtil.GetString(ZombieBase.GetStringNameId(task.zombie))),
            4 => QUtil.ParseString(2101, task.count),
            5 => QUtil.ParseString(5501, task.count),
            6 => QUtil.ParseString(5500, QUtil.GetString(task.victimenameid)),
            _ => "",
        };
    }
}
