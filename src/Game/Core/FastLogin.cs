using Morvane.Engine;

namespace QProject;

/// <summary>
/// Lets the game enter a battle scene directly at its start, if this is placed in the first scene. The map's scene does not
/// contain it.
/// </summary>
public sealed class FastLogin : SingletonMono<FastLogin>
{
    public SceneID sceneID;

    /// <summary>The chosen scene, or the hospital if that scene cannot be entered directly.</summary>
    internal SceneID BattleScene => sceneID is SceneID.Bridge or SceneID.Subway_Station or SceneID.City_Corner or SceneID.Slum or SceneID.Biolab
        ? sceneID : SceneID.Hospital;
}
