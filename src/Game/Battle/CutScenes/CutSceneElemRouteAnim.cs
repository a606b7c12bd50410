using Morvane.Engine;

namespace QProject;

/// <summary>A shot in which a clip moves the camera.</summary>
public sealed class CutSceneElemRouteAnim : CutSceneElemBase
{
    [PathOf(typeof(Clip))] public string Anim = "";
}
