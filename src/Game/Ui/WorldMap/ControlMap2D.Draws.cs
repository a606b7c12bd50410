namespace QProject;

/// <summary>
/// Missions outside the order of the campaign: drawn by the player's rank, the bonus mission of the day, the boss of a rank,
/// and easier ones after lost battles.
/// </summary>
public sealed partial class ControlMap2D
{
    const int LossesBeforeRelief = 2;

    /// <summary>Which mission has become easier, as the player still has to hear; empty when he knows.</summary>
    string reliefNews = "";

    /// <summary>After a lost battle the first harder mission waits, and only easy ones may take its place.</summary>
    public void CheckFixToEasyMissionV2()
    {
        if (Game.countLose < 1)
            return;
        int wanted = Record.dicMission.Count;
        foreach (var (position, mission) in Record.dicMission)
        {
            if (mission.Battle is not { difficultInfo: not 1 })
                continue;
            Game.TakeOffMap(position);
            Record.listBattleWaitInit.Add(mission.battleInfoID);
            (Record.countBattleInit, isEasyPriority, Game.countLose) = (wanted, true, 0);
            return;
        }
    }

    /// <summary>
    /// After two battles lost in a row a harder mission waits for an easy one of earlier days. Its dead have half the health of those that won:
    /// whoever is too weak to go on earns his next gun there.
    /// </summary>
    public void BringBackEasyMission()
    {
        const float WayBack = 0.7f;
        CheckFixToEasyMissionV2();
        isEasyPriority = true;
        int battle = (int)(Record.curIndexMission * WayBack);
        while (battle > 0 && (Game.GetMainMissionBattleConfigById(battle) is not { biasReward: 1 } || !AddMissionV2(battle)))
            battle--;
        if (battle > 0)
            reliefNews = QUtil.ParseString(TextId.MissionIsEasier, battle);
        Record.listBattleWaitInit.Remove(battle);
        // The next defeat brings another.
        (isEasyPriority, Game.countLose) = (false, LossesBeforeRelief - 1);
    }
}
