using Morvane.Engine;

namespace QProject;

/// <summary>For developers: restarts the battle without reloading the scene.</summary>
public sealed class UIReplay : DeveloperDialog
{
    protected override void OnButtonClicked(string button)
    {
        if (button != "OKBtn")
            return;
        ReplayClick();
        CloseAndResume(Screens.uiReplayControl);
    }

    public static void ReplayClick()
    {
        Battle.StopAllRoutines();                   // cancels pending spawns
        Game.zombilePool.OrNull()?.DeSpawnAll();
        Battle.InitBattleData();
        Battle.InitZombieWaves();
        Battle.StartInitBattle();
        Battle.currZombieActive = Battle.currZombieAlive = Battle.currentZombieDestroyed = 0;
        Battle.isKilledBoss = false;
        Game.player.OrNull()?.Replay();
        Battle.ShowGuiCooldown();
    }
}
