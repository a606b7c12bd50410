namespace QProject;

public sealed partial class ShopDriver
{
    /// <summary>
    /// Number of attempts at a mission with the same guns. After that it earns money in other missions, until
    /// its best gun is stronger by this factor.
    /// </summary>
    const int Tries = 2;
    const float MuchStronger = 1.1f;

    /// <summary>
    /// Missions that were lost and not won since: the number of defeats, and the power of the best gun at the last one.
    /// </summary>
    readonly Dictionary<int, (int Times, float Power)> lost = [];

    /// <summary>The mission that was entered last; 0 once its result has been stored.</summary>
    int fought;

    /// <summary>
    /// The mission to play next: the first one that is not too hard, otherwise the one with the fewest defeats.
    /// </summary>
    MisssionInfo Next => Record.dicMission.Values
        .OrderBy(mission => IsTooHard(mission.battleInfoID) ? lost[mission.battleInfoID].Times : 0).ThenBy(static mission => mission.battleInfoID).FirstOrDefault();

    /// <summary>Zombie health in the next mission, as a fraction of the highest one on the map.</summary>
    float Toughness => HealthIn(Next) / Record.dicMission.Values.DefaultIfEmpty(Next).Max(HealthIn);

    static float HealthIn(MisssionInfo mission) => mission.Battle?.biasHealthZombie ?? 1;

    bool IsBossNext => Next.Battle is { bossID: not 0 };

    /// <summary>Whether the next mission was lost before.</summary>
    bool HasLost => lost.ContainsKey(Next.battleInfoID);

    /// <summary>Whether there are lost missions. If so, it saves for a better gun.</summary>
    bool IsBehind => lost.Count > 0;

    static float MaxPower => Record.inventory.Keys.Max(static gun => (float?)BattleEquip.PowerOf(gun, QUtil.GetLevelItem(gun))) ?? 0;

    bool IsTooHard(int mission) => lost.TryGetValue(mission, out var last) && last.Times >= Tries && MaxPower < last.Power * MuchStronger;

    void RememberBattle()
    {
        if (Game.consWin > 0)
            lost.Remove(fought);
        else if (fought != 0)
            lost[fought] = (lost.GetValueOrDefault(fought).Times + 1, MaxPower);
        fought = 0;
    }

    void ChooseMission(BattleEquip screen)
    {
        fought = Next.battleInfoID;
        Game.curMissionSelect = Next.idPosition;
        screen.RefreshShow();
    }
}
