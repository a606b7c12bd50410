namespace QProject;

public sealed partial class ShopDriver
{
    /// <summary>Twice it tries a mission with the same guns. Then it earns its money elsewhere, and comes back with so much more power.</summary>
    const int Tries = 2;
    const float MuchStronger = 1.1f;

    /// <summary>Missions that it has lost and not won since: how often, and how strong its best gun was the last time.</summary>
    readonly Dictionary<int, (int Times, float Power)> lost = [];

    /// <summary>The mission that it went into last; 0 once that battle is remembered.</summary>
    int fought;

    /// <summary>What it fights next: the first mission of those in which it stands a chance, or else the one that has beaten it least often.</summary>
    MisssionInfo Next => Record.dicMission.Values
        .OrderBy(mission => IsTooHard(mission.battleInfoID) ? lost[mission.battleInfoID].Times : 0).ThenBy(static mission => mission.battleInfoID).FirstOrDefault();

    /// <summary>The health of the dead in the next mission, as a share of that in the hardest one on the map.</summary>
    float Toughness => HealthIn(Next) / Record.dicMission.Values.DefaultIfEmpty(Next).Max(HealthIn);

    static float HealthIn(MisssionInfo mission) => mission.Battle?.biasHealthZombie ?? 1;

    bool IsBossNext => Next.Battle is { bossID: not 0 };

    /// <summary>The next mission has beaten it before.</summary>
    bool HasLost => lost.ContainsKey(Next.battleInfoID);

    /// <summary>There are missions that it has lost: it saves for a better gun.</summary>
    bool IsBehind => lost.Count > 0;

    static float MostPower => Record.inventory.Keys.Max(static gun => (float?)BattleEquip.PowerOf(gun, QUtil.GetLevelItem(gun))) ?? 0;

    bool IsTooHard(int mission) => lost.TryGetValue(mission, out var last) && last.Times >= Tries && MostPower < last.Power * MuchStronger;

    void RememberBattle()
    {
        if (Game.consWin > 0)
            lost.Remove(fought);
        else if (fought != 0)
            lost[fought] = (lost.GetValueOrDefault(fought).Times + 1, MostPower);
        fought = 0;
    }

    void ChooseMission(BattleEquip screen)
    {
        fought = Next.battleInfoID;
        Game.curMissionSelect = Next.idPosition;
        screen.RefreshShow();
    }
}
