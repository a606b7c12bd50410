namespace QProject;

/// <summary>
/// Battles by number, and random choices among them. After the end of the table more battles are generated from
/// templates, so that the campaign never ends.
/// </summary>
/// <param name="errorPrefix">Beginning of the error message if no battle suits the player.</param>
/// <param name="isOpenEnded">Whether there is a battle for every number even if the table has no templates.</param>
public abstract partial class BattleTable(string name, string errorPrefix, bool isOpenEnded) : GConfigDataTable<BattleConfig>(name)
{
    /// <summary>
    /// Number of battles past the end of the table after which the recommended gun gains a
    /// level. It stays the same for boss battles.
    /// </summary>
    const int BattlesPerGunLevel = 5;

    /// <summary>The generated battles by number.</summary>
    readonly Dictionary<int, BattleConfig> dicBattleInfoIDConfigEx = [];

    /// <summary>The templates for generated battles. Their numbers are negative.</summary>
    readonly List<BattleConfig> listRanBattleInfinity = [];

    /// <summary>Number of battles in the table, without the templates; 0 until they are needed.</summary>
    int tempCountMap;

    /// <summary>The highest rank that has battles of its own.</summary>
    public int maxDifficuleByLevel { get; private set; }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(BattleConfig.battleInfoID));
        ForEachRow(battle => battle.ParseData());
        maxDifficuleByLevel = records.Max(battle => (int?)battle.difficultByLevel) ?? 0;
    }

    /// <summary>
    /// Returns a battle. Battles past the end of the table are generated on first access. The templates are used in
    /// turn, so that a number gives the same battle in every run.
    /// </summary>
    public BattleConfig? GetConfigByID(int battleInfoID)
    {
        if (FindRecordByIndex(nameof(BattleConfig.battleInfoID), battleInfoID) is { } existing)
            return existing;
        if (tempCountMap == 0)
        {
            listRanBattleInfinity.AddRange(records.Where(battle => battle.battleInfoID < 0));
            tempCountMap = count - listRanBattleInfinity.Count;
        }
        if (listRanBattleInfinity.Count == 0 && !isOpenEnded)
            return null;
        // A gap within the table cannot be extrapolated, so the first battle is used.
        if (battleInfoID <= tempCountMap)
            return FindRecordByIndex(nameof(BattleConfig.battleInfoID), 1);
        if (dicBattleInfoIDConfigEx.TryGetValue(battleInfoID, out var cached))
            return cached;
        var template = listRanBattleInfinity.Count > 0
            ? listRanBattleInfinity[battleInfoID % listRanBattleInfinity.Count]
            : records[^1];
        return dicBattleInfoIDConfigEx[battleInfoID] = Extrapolate(template, battleInfoID);
    }

    BattleConfig Extrapolate(BattleConfig template, int battleInfoID)
    {
        var battle = template.Clone();
        int battlesPastEnd = battleInfoID - tempCountMap;
        long cash = template.gamemoney + (long)DataPlayerDefault.GOLD_BATTLE_LOOP * battlesPastEnd;
        battle.gamemoney = (int)Math.Min(cash, RaiseRewardLimit(cash));
        battle.battleInfoID = battleInfoID;
        float health = template.biasHealthZombie + battlesPastEnd;
        battle.biasHealthZombie = health > 0 ? health : int.MaxValue;
        if (battle.bossID == 0)
            battle.suggestGunLevel = (byte)Math.Min(byte.MaxValue, template.suggestGunLevel + battlesPastEnd / BattlesPerGunLevel);
        battle.FuelDamage = (ushort)Math.Min(ushort.MaxValue, template.FuelDamage * battle.biasHealthZombie / template.biasHealthZombie);
        return battle;
    }

    /// <summary>
    /// Returns the maximum cash that this player gets for battles past the table. The first such battle sets it, but never
    /// below <see cref="DataPlayerDefault.MAX_GOLD_REWARD_IN_BATTLE"/>.
    /// </summary>
    static int RaiseRewardLimit(long cash)
    {
        if (Game.moneyGameRewardLimit == 0)
            Game.moneyGameRewardLimit = (int)Math.Min(cash, int.MaxValue);
        return Game.moneyGameRewardLimit = Math.Max(Game.moneyGameRewardLimit, DataPlayerDefault.MAX_GOLD_REWARD_IN_BATTLE);
    }
}
