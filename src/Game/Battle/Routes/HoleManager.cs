using Morvane.Engine;

namespace QProject;

/// <summary>The holes of a scene, by whether they are in the floor or in the ceiling.</summary>
public sealed partial class HoleManager : SingletonMono<HoleManager>
{
    [Runtime] public List<QHole> holesDown = [], holesUp = [];

    public void Init()
    {
        var holes = GetComponentsInChildren<QHole>();
        holesDown = holes.FindAll(static hole => hole.holeType == QHole.Down);
        holesUp = holes.FindAll(static hole => hole.holeType == QHole.Up);
    }
}
