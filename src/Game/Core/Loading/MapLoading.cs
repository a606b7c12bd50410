using Morvane.Engine;

namespace QProject;

/// <summary>Returns from a battle to the world map.</summary>
public sealed class MapLoading(LoadingManager manager) : Loading(manager)
{
    protected override (int, string?, Action?)[] Steps =>
    [
        (1, null, static () => EffectPoolManager.instance.DeSpawnAllArrow()),
        (1, "Zombie Pool clear", static () => Game.zombilePool.OrNull()?.ClearPool()),
        (2, "Mesh Pool clear", static () => Game.CallEnterGameTrigger()),
        (3, "Explorer Pool clear", static () => Game.explorerPool.OrNull()?.Clear()),
        (4, "Game Save", null),
        (20, "AnimLoader UnLoadTransitions", static () => Game.animLoader?.UnLoadAllTransitions()),
        (30, "AnimLoader UnLoadStates", static () => Game.animLoader?.UnLoadAllStates()),
        (40, "AnimLoader UnLoadAnimation", static () => Game.animLoader?.UnLoadAllAnimation()),
        (50, "Load Map", static () => LoadScene(SceneID.Map)),
        (99, "", static () =>
        {
            Game.SwitchState(GameState.GAME_STATE_MAP);
            Screens.PreloadMapWindows();
        }),
    ];
}
