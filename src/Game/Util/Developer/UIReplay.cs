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
        GoOn(GuiManager.instance.uiReplayControl);
    }

    public static void ReplayClick()
    {
        Game.zombilePool.OrNull()?.DeSpawnAll();
        var battle = Gameplay.instance;
        battle.InitBattleData();
        battle.InitZombieWaves();
        battle.StartInitBattle();
        battle.currZombieActive = battle.currZombieAlive = 0;
        Game.player.OrNull()?.Replay();
    }
}
