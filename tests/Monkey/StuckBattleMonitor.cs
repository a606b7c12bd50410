using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>Ends a battle that does not end by itself, and prints which zombies are left.</summary>
sealed class StuckBattleMonitor : Component
{
    /// <summary>Maximum number of seconds without a kill.</summary>
    const float MaxSecondsWithoutKill = 240;

    float lastKill;
    int kills;

    public static int Count { get; private set; }

    protected internal override void OnFrame()
    {
        var game = SceneObject.FindFirst<QSystem>();
        int currentKills = game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true } ? Battle.currentZombieDestroyed : -1;
        if (currentKills == -1 || currentKills != kills)
            (kills, lastKill) = (currentKills, Clock.RealTime);
        if (Clock.RealTime < lastKill + MaxSecondsWithoutKill)
            return;
        lastKill = Clock.RealTime;
        Count++;
        Console.WriteLine($"stuck: {Describe(game!)}");
        game!.SwitchState(GameState.GAME_STATE_LOADING_MAP);
    }

    public static string Describe(QSystem game)
    {
        var (battle, player) = (Battle, game.player!);
        var zombies = game.zombilePool.OrNull()?.zombiesSpawned ?? [];
        var zombieStates = zombies.Select(static zombie =>
            $"{zombie.ZOMBIE_TYPE} {zombie.livingState} {zombie.stateManager?.currentState} at {zombie.Transform.Position} "
            + $"health {zombie.curTotalHP} wall {zombie.isBehindWall()} protected {zombie.isProtected()}");
        var gun = player.gun.OrNull();
        return $"started {game.isGameStarted}, ended {game.isGameEnded}, revive dialog {game.isGameAskRevive}, scale {Clock.Scale}, "
            + $"cut scene {CutSceneManager.isPlayingCutScene}, wave {battle.GetCurrentWave()} of {battle.numberWaveBattle}, "
            + $"killed {battle.currentZombieDestroyed} of {battle.totalZombie}, "
            + $"player {player.Transform.Position} {player.curHP} {player.currentPlayerState}, gun {gun?.gunID} {gun?.curBullet}, "
            + $"looks {player.Transform.Forward} aims at {AutoPlay.FindTargetZombie()} auto {game.autoPlay.isAutoPlayBattle} "
            + $"hands {gun?.handStatus} last shot {battle.playingLastShotSniperStep}, shots {battle.numberOfShootedAmmo}, "
            + $"texts {string.Join(" / ", ScreenReader.ReadTexts().Take(40))}, zombies {string.Join("; ", zombieStates)}";
    }
}
