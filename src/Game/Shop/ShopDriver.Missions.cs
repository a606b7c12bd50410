namespace QProject;

public sealed partial class ShopDriver
{
    /// <summary>
    /// Number of attempts at a mission with the same guns. After that, the automatic player earns money in other missions.
    /// </summary>
    const int MaxTries = 2;

    /// <summary>Factor by which the best gun has to be stronger before another attempt at such a mission.</summary>
    const float RetryPowerFactor = 1.1f;

    /// <summary>
    /// Missions that were lost and not won since: the number of defeats, and the power of the best gun at the last one.
    /// </summary>
    readonly Dictionary<int, (int Count, float Power)> defeats = [];

    /// <summary>The mission that was entered last; 0 once its result has been stored.</summary>
    int enteredMission;

    /// <summary>
    /// The mission to play next: the first one that is not too hard, otherwise the one with the fewest defeats.
    /// </summary>
    MisssionInfo Next => Record.dicMission.Values
        .OrderBy(mission => IsTooHard(mission.battleInfoID) ? defeats[mission.battleInfoID].Count : 0)
        .ThenBy(static mission => mission.battleInfoID)
        .FirstOrDefault();

    /// <summary>Zombie health in the next mission, as a fraction of the highest one on the map.</summary>
    float ZombieHealthFraction => GetZombieHealth(Next) / Record.dicMission.Values.DefaultIfEmpty(Next).Max(GetZombieHealth);

    static float GetZombieHealth(MisssionInfo mission) => mission.Battle?.biasHealthZombie ?? 1;

    bool IsBossNext => Next.Battle is { bossID: not 0 };

    /// <summary>Whether the next mission was lost before.</summary>
    bool WasNextMissionLost => defeats.ContainsKey(Next.battleInfoID);

    /// <summary>Whether there are lost missions. If so, it saves for a better gun.</summary>
    bool HasLostMissions => defeats.Count > 0;

    static float MaxPower => Record.inventory.Keys.Max(static gun => (float?)BattleEquip.GetPower(gun, QUtil.GetLevelItem(gun))) ?? 0;

    bool IsTooHard(int mission) => defeats.TryGetValue(mission, out var defeat) && defeat.Count >= MaxTries && MaxPower < defeat.Power * RetryPowerFactor;

    void UpdateDefeats()
    {
        if (Game.consWin > 0)
            defeats.Remove(enteredMission);
        else if (enteredMission != 0)
            defeats[enteredMission] = (defeats.GetValueOrDefault(enteredMission).Count + 1, MaxPower);
        enteredMission = 0;
    }

    void SelectNextMission(BattleEquip screen)
    {
        enteredMission = Next.battleInfoID;
        Game.curMissionSelect = Next.idPosition;
        screen.RefreshShow();
    }
}
