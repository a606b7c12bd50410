namespace QProject;

/// <summary>
/// Battles by their number, and a draw among those that fit the player. After the last written battle the table makes up
/// more of them from its patterns, so that the campaign never ends.
/// </summary>
/// <param name="complaint">Begins the report that no battle fits.</param>
/// <param name="isOpenEnded">Whether every number stands for some battle, even where the table has no patterns.</param>
public abstract partial class BattleTable(string name, string complaint, bool isOpenEnded) : GConfigDataTable<BattleConfig>(name)
{
    /// <summary>Past the table the recommended gun gains a level in so many battles. The one against a boss does for long as it is.</summary>
    const int BattlesALevel = 5;

    readonly Dictionary<int, BattleConfig> dicBattleInfoIDConfigEx = [];
    readonly List<BattleConfig> listRanBattleInfinity = [];
    int tempCountMap;

    /// <summary>The highest band of ranks.</summary>
    public int maxDifficuleByLevel { get; private set; }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(BattleConfig.battleInfoID));
        ForEachRow(battle => battle.ParseData());
        maxDifficuleByLevel = records.Max(battle => (int?)battle.difficultByLevel) ?? 0;
    }

    /// <summary>A battle past the last one is made when it is first asked for. The patterns come in turn, so that it is the same in every run.</summary>
    public BattleConfig? GetConfigByID(int battleInfoID)
    {
        if (FindRecordByIndex(nameof(BattleConfig.battleInfoID), battleInfoID) is { } written)
            return written;
        if (tempCountMap == 0)
        {
            listRanBattleInfinity.AddRange(records.Where(battle => battle.battleInfoID < 0));
            tempCountMap = count - listRanBattleInfinity.Count;
        }
        if (listRanBattleInfinity.Count == 0 && !isOpenEnded)
            return null;
        // A number that is missing in the middle lies on no curve.
        if (battleInfoID <= tempCountMap)
            return FindRecordByIndex(nameof(BattleConfig.battleInfoID), 1);
        if (dicBattleInfoIDConfigEx.TryGetValue(battleInfoID, out var known))
            return known;
        var pattern = listRanBattleInfinity.Count > 0
            ? listRanBattleInfinity[battleInfoID % listRanBattleInfinity.Count]
            : records[^1];
        return dicBattleInfoIDConfigEx[battleInfoID] = Continue(pattern, battleInfoID);
    }

    BattleConfig Continue(BattleConfig pattern, int battleInfoID)
    {
        var battle = pattern.Clone();
        int further = battleInfoID - tempCountMap;
        long pay = pattern.gamemoney + (long)DataPlayerDefault.GOLD_BATTLE_LOOP * further;
        battle.gamemoney = (int)Math.Min(pay, RaiseRewardLimit(pay));
        battle.battleInfoID = battleInfoID;
        float health = pattern.biasHealthZombie + further;
        battle.biasHealthZombie = health > 0 ? health : 2147483648;
        if (battle.bossID == 0)
            battle.suggestGunLevel = (byte)Math.Min(byte.MaxValue, pattern.suggestGunLevel + further / BattlesALevel);
        battle.FuelDamage = (ushort)Math.Min(ushort.MaxValue, pattern.FuelDamage * battle.biasHealthZombie / pattern.biasHealthZombie);
        return battle;
    }

    /// <summary>The most cash that a battle past the table pays this player.</summary>
    static int RaiseRewardLimit(long pay)
    {
        if (Game.moneyGameRewardLimit == 0)
            Game.moneyGameRewardLimit = (int)Math.Min(pay, int.MaxValue);
        return Game.moneyGameRewardLimit = Math.Max(Game.moneyGameRewardLimit, DataPlayerDefault.MAX_GOLD_REWARD_IN_BATTLE);
    }
}
