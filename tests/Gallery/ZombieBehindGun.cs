using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// A zombie crawls behind the player's own gun, and shines through it. <c>ZombieBehindGun:Minigun</c> shows another gun.
/// </summary>
public sealed class ZombieBehindGun : Guns
{
    static readonly Vector3 behindGun = new(0.9f, 0, 3.3f);

    protected override void Build()
    {
        base.Build();
        var player = Game.player!.Transform;
        var position = player.Position + Vector3.Transform(behindGun, player.Rotation);
        var zombie = Battle.Add(new Battle.Zombie("common_heavy", "Crawl/Crawl.Move", position.X, position.Z), player.Position);
        zombie.SilhouetteColour = Palette.Blood.WithAlpha(0.42f);
    }
}
