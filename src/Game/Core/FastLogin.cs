using Morvane.Engine;

namespace QProject;

/// <summary>
/// If it is placed in the first scene, the game can enter a battle scene directly at its
/// start. The map's scene does not contain it.
/// </summary>
public sealed class FastLogin : SingletonMono<FastLogin>
{
    public SceneID sceneID;

    /// <summary>The chosen scene, or the hospital if that scene cannot be entered directly.</summary>
    internal SceneID BattleScene => sceneID is SceneID.Bridge or SceneID.Subway_Station or SceneID.City_Corner or SceneID.Slum or SceneID.Biolab
        ? sceneID : SceneID.Hospital;
}
