using Morvane.Engine;

namespace QProject;

/// <summary>The holes of a battle scene.</summary>
public sealed class HoleManager : SingletonMono<HoleManager>
{
    [Runtime] public List<QHole> holesDown = [], holesUp = [];

    public void Init()
    {
        var holes = GetComponentsInChildren<QHole>();
        holesDown = holes.FindAll(static hole => hole.holeType == QHole.Down);
        holesUp = holes.FindAll(static hole => hole.holeType == QHole.Up);
    }

    /// <summary>Any hole in the floor. Ask only where there is one.</summary>
    public QHole getHoleDown() => holesDown[QSystem.random.Next(0, holesDown.Count)];

    /// <summary>Any hole overhead. Ask only where there is one.</summary>
    public QHole getHoleUp() => holesUp[QSystem.random.Next(0, holesUp.Count)];
}
