using Morvane.Engine;

namespace QProject;

/// <summary>
/// Contains the battle scene that <see cref="GameState.GAME_STATE_FASTLOGIN"/> loads. The game itself never enters that
/// phase, and none of its scenes contains this component.
/// </summary>
public sealed class FastLogin : SingletonMono<FastLogin>
{
    public SceneID sceneID;

    /// <summary>The chosen scene, or the hospital if that scene cannot be entered directly.</summary>
    internal SceneID BattleScene => sceneID is SceneID.Bridge or SceneID.Subway_Station or SceneID.City_Corner or SceneID.Slum or SceneID.Biolab
        ? sceneID : SceneID.Hospital;
}
