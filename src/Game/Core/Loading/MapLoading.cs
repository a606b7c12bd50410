using Morvane.Engine;

namespace QProject;

/// <summary>The way back from a battle to the world map.</summary>
public sealed class MapLoading(LoadingManager manager) : Loading(manager)
{
    public override void Update(int step)
    {
        base.Update(step);
        var game = QSystem.instance;
        switch (step)
        {
            case 1:
                EffectPoolManager.instance.DeSpawnAllArrow();
                Caption = "Zombie Pool clear";
                game.zombilePool.OrNull()?.ClearPool();
                break;
            case 2:
                Caption = "Mesh Pool clear";
                game.CallEnterGameTrigger();
                break;
            case 3:
                Caption = "Explorer Pool clear";
                game.explorerPool.OrNull()?.Clear();
                break;
            case 4:
                Caption = "Game Save";
                break;
            case 20:
                Caption = "AnimLoader UnLoadTransitions";
                game.animLoader?.UnLoadAllTransitions();
                break;
            case 30:
                Caption = "AnimLoader UnLoadStates";
                game.animLoader?.UnLoadAllStates();
                break;
            case 40:
                Caption = "AnimLoader UnLoadAnimation";
                game.animLoader?.UnLoadAllAnimation();
                break;
            case 50:
                Caption = "Load Map";
                LoadScene(SceneID.Map);
                break;
            case 99:
                game.SwitchState(GameState.GAME_STATE_MAP);
                GuiManager.instance.ReadMapWindows();
                Caption = "";
                break;
        }
    }
}
