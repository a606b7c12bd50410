using Morvane.Engine;

namespace QProject;

/// <summary>Set in the first scene, it names the place into which the game goes straight from its start; the map leaves it off.</summary>
public sealed class FastLogin : SingletonMono<FastLogin>
{
    public SceneID sceneID;

    /// <summary>The place itself, or the hospital where nobody can go that way.</summary>
    internal SceneID Place => sceneID is SceneID.Bridge or SceneID.Subway_Station or SceneID.City_Corner or SceneID.Slum or SceneID.Biolab
        ? sceneID : SceneID.Hospital;
}
