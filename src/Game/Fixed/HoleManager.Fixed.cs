namespace QProject;

public sealed partial class HoleManager
{
    /// <summary>Any hole in the floor. Ask only where there is one.</summary>
    public QHole getHoleDown() => holesDown[QSystem.random.Next(0, holesDown.Count)];

    /// <summary>Any hole overhead. Ask only where there is one.</summary>
    public QHole getHoleUp() => holesUp[QSystem.random.Next(0, holesUp.Count)];
}
