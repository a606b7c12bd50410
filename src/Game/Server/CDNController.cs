using Morvane.Engine;

namespace QProject;

/// <summary>
/// Packs of pictures from a server on one's own machine, for whoever makes them: a scene that is to have them holds this component.
/// The game's own scenes do without.
/// </summary>
public sealed partial class CDNController : SingletonMono<CDNController>
{
    protected override void OnCreated() => SceneObject.KeepAcrossScenes = true;
}
