using Morvane.Engine;

namespace QProject;

/// <summary>For developers: begins the battle again without loading it.</summary>
public sealed class UIReplay : DeveloperDialog
{
    protected override void Clicked(string button)
    {
        if (button != "OKBtn")
            return;
        ReplayClick();
        GoOn(Screens.uiReplayControl);
    }

    public static void ReplayClick()
    {
        var battle = Battle;
        battle.StopAllRoutines();                   // nobody comes any more who was on his way
        Game.zombilePool.OrNull()?.DeSpawnAll();
        battle.InitBattleData();
        battle.InitZombieWaves();
        battle.StartInitBattle();
        battle.currZombieActive = battle.currZombieAlive = battle.currentZombieDestroyed = 0;
        battle.isKilledBoss = false;
        Game.player.OrNull()?.Replay();
    }
}
