using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The places of a scene where the player can stand, in lines from front to back.</summary>
public sealed class PointStandOnScene : Component
{
    public const string ObjectName = "PositionCharaterStand";

    /// <summary>Line after line.</summary>
    public List<Transform> arrPointStand = [];
    public int maxLine = 3, maxColum = 3;
    public int defaultLine = 1, defaultColum = 1;

    protected override void OnFirstFrame() => Replay();

    /// <summary>Takes the player's cell back to the one of the start.</summary>
    public void Replay() => Game.player.OrNull()?.SetDefaultStandPos(defaultLine, defaultColum);

    public Vector3 GetPosStandByIndex(int line, int colum) =>
        arrPointStand[Math.Min(line, maxLine - 1) * maxColum + Math.Min(colum, maxColum - 1)].Position;
}
