using Morvane.Engine;

namespace QProject;

/// <summary>The camera moves as a clip has it.</summary>
public sealed class CutSceneElemRouteAnim : CutSceneElemBase
{
    [PathOf(typeof(Clip))] public string Anim = "";
}
