using Morvane.Engine;

namespace QProject;

/// <summary>A script for the camera: its shots in their order.</summary>
[PartOfComponent]
public sealed class CutSceneItem
{
    public CutSceneElemBase[] Elements = [];
}
