using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The positions of a scene where the player can stand, in rows from front to back.</summary>
public sealed class PointStandOnScene : Component
{
    public const string ObjectName = "PositionCharaterStand";

    /// <summary>Row by row.</summary>
    public List<Transform> arrPointStand = [];
    public int maxLine = 3, maxColum = 3;
    public int defaultLine = 1, defaultColum = 1;

    protected override void OnFirstFrame() => Replay();

    /// <summary>Resets the player's position in the grid to the default.</summary>
    public void Replay() => Game.player.OrNull()?.SetDefaultStandPos(defaultLine, defaultColum);

    public Vector3 GetPosStandByIndex(int line, int colum) =>
        arrPointStand[Math.Min(line, maxLine - 1) * maxColum + Math.Min(colum, maxColum - 1)].Position;
}
