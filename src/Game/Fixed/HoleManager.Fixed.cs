namespace QProject;

public sealed partial class HoleManager
{
    /// <summary>Returns a random hole in the floor. There must be at least one.</summary>
    public QHole getHoleDown() => holesDown[QSystem.random.Next(0, holesDown.Count)];

    /// <summary>Returns a random hole above. There must be at least one.</summary>
    public QHole getHoleUp() => holesUp[QSystem.random.Next(0, holesUp.Count)];
}
