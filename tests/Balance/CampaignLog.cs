using Morvane.Engine;
using QProject;

namespace Morvane.Balance;

/// <summary>Follows the automatic player through the campaign and prints one line per battle.</summary>
sealed class CampaignLog : Component
{
    [Runtime] public int lastBattle;
    [Runtime] public BattlesPerRank battlesPerRank = new();

    float battleStart, currentWait, firstZombieAt, longestWait, idleSeconds;
    readonly Dictionary<int, int> attempts = [];
    readonly HashSet<int> wonBattles = [];
    int damageTaken, health;
    bool isFighting;

    protected override void OnCreated() =>
        Console.WriteLine("battle\tattempt\twon\tseconds\tfirst zombie\tlongest wait\tidle\tkills\thits %\theadshots %\tdamage taken\thealth\trank\tgun\tlevel\tpower\tarmour\tcash\tgold\tkind\tquests");

    protected override void OnFrame()
    {
        if (SceneObject.FindFirst<QSystem>() == null)
            return;
        bool isInBattle = Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE
            && Game.isGameStarted && !Game.isGameEnded && !CutSceneManager.isPlayingCutScene;
        if (isInBattle && !isFighting)
            (battleStart, currentWait, firstZombieAt, longestWait, idleSeconds, damageTaken, health) = (Clock.Time, 0, -1, 0, 0, 0, 0);
        if (isInBattle)
            MeasureFrame();
        else if (isFighting && Game.isGameEnded)
            PrintBattle();
        isFighting = isInBattle;
    }

    void MeasureFrame()
    {
        damageTaken += Math.Max(0, health - Game.player!.curHP);
        health = Game.player.curHP;
        bool hasTarget = AutoPlay.FindTargetZombie() != null;
        if (hasTarget && firstZombieAt < 0)
            firstZombieAt = Clock.Time - battleStart;
        currentWait = hasTarget ? 0 : currentWait + Clock.Delta;
        longestWait = Math.Max(longestWait, currentWait);
        idleSeconds += hasTarget ? 0 : Clock.Delta;
    }

    void PrintBattle()
    {
        battlesPerRank.CountBattle();
        var (battle, player) = (Battle, Game.player!);
        var row = battle.GetBattleConfig()!;
        int number = row.battleInfoID;
        attempts[number] = attempts.GetValueOrDefault(number) + 1;
        int gun = player.gun!.gunID, level = QUtil.GetLevelItem(gun), hits = battle.numberOfShootedAmmoOnZombie;
        string quests = string.Join(" | ", Record.questMissionData!.Values.Where(static quest => quest.currCounter < quest.counterObjective)
            .Select(static quest => $"{quest.questType}:{quest.idObject} {quest.currCounter}/{quest.counterObjective}"));
        Console.WriteLine(string.Join('\t', number, attempts[number], Game.IsWin ? 1 : 0,
            $"{Clock.Time - battleStart:F0}", $"{firstZombieAt:F1}", $"{longestWait:F1}", $"{idleSeconds:F0}", battle.currentZombieDestroyed,
            $"{100f * hits / Math.Max(1, battle.numberOfShootedAmmo):F0}", $"{100f * battle.CounterHeadShotPerBattle / Math.Max(1, hits):F0}",
            damageTaken + health - player.curHP, player.curHP,
            Game.level, Tables.configItem.GetPicNameFromID(gun), level,
            $"{Tables.configUpgradeItem.GetWeaponPower(Tables.configUpgradeItem.GetConfigByIdLevel(gun, level)!):F0}",
            Record.armor.GetValueOrDefault(Record.curArmor)?.level ?? 0, Game.gameMoney, Game.payMoney, row.strSetZombie, quests));
        if (Game.IsWin && number <= lastBattle && wonBattles.Add(number) && wonBattles.Count == lastBattle)
            Host.Current!.Quit();
    }
}
