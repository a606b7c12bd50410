namespace QProject;

// Easier missions after lost battles.
public sealed partial class ControlMap2D
{
    const int LossesBeforeEasyMission = 2;

    /// <summary>Message about the easier mission that was added; empty if it has already been shown.</summary>
    string easierMissionText = "";

    /// <summary>After a lost battle, postpones the first mission that is not easy. Only easy ones may take its place.</summary>
    public void CheckFixToEasyMissionV2()
    {
        if (Game.countLose < 1)
            return;
        int missionCount = Record.dicMission.Count;
        foreach (var (position, mission) in Record.dicMission)
        {
            if (mission.Battle is not { difficultInfo: not 1 })
                continue;
            Game.RemoveFromMap(position);
            Record.listBattleWaitInit.Add(mission.battleInfoID);
            (Record.countBattleInit, isEasyPriority, Game.countLose) = (missionCount, true, 0);
            return;
        }
    }

    /// <summary>
    /// After two lost battles in a row, postpones a harder mission for an easy one from earlier in the campaign. Its zombies
    /// have half the health of those that won, so that a player who is too weak can earn the next gun there.
    /// </summary>
    public void RestoreEasyMission()
    {
        const float ProgressFactor = 0.7f;
        CheckFixToEasyMissionV2();
        isEasyPriority = true;
        int battle = (int)(Record.curIndexMission * ProgressFactor);
        while (battle > 0 && (Game.GetMainMissionBattleConfigById(battle) is not { biasReward: 1 } || !AddMissionV2(battle)))
            battle--;
        if (battle > 0)
            easierMissionText = QUtil.ParseString(TextId.MissionIsEasier, battle);
        Record.listBattleWaitInit.Remove(battle);
        // The next defeat adds another one.
        (isEasyPriority, Game.countLose) = (false, LossesBeforeEasyMission - 1);
    }
}
