using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The marker of one zombie. The closer the zombie is, the redder and the more opaque is the marker. Only
/// visible while the zombie is out of view.
/// </summary>
public sealed class RadaObjectController : Component
{
    /// <summary>Distance in metres from which there is no warning.</summary>
    const float Farthest = 500;

    /// <summary>Height of a crawling zombie in metres. At the player's feet it is below the edge of the screen.</summary>
    const float LyingHeight = 0.4f;

    public Widget image;
    public float minDistance = 2.5f;

    [Runtime] public Transform? zombie;

    /// <summary>Height of the standing zombie, from its feet to the top of its head.</summary>
    [Runtime] public float height = 1;
    ZombieBase? zombieBase;
    Rada? rada;

    static PlayerController? Player => Game.player.OrNull();

    public void Init(Rada rada, Transform? zombie)
    {
        this.rada = rada;
        if (zombie == null)
            return;
        this.zombie = zombie;
        zombieBase = zombie.SceneObject.GetComponent<ZombieBase>();
        height = zombie.SceneObject.GetComponent<BoxCollider>()?.Size.Y ?? 1;
        Follow();
    }

    protected override void OnFrame() => Follow();

    void Follow()
    {
        if (zombie == null || zombieBase.OrNull() is not { } target || target.isDead())
        {
            GoBack();
            return;
        }
        if (Player is not { mainCamera: { } eye } player)
            return;
        var feet = zombie.Position;
        float distance = Vector3.Distance(player.Transform.Position, feet);
        var head = feet + Vector3.UnitY * (target.isCrawl() ? Math.Min(height, LyingHeight) : height);
        if (IsInView(eye, feet) || IsInView(eye, head) || distance > Farthest)
        {
            image.Color = image.Color.WithAlpha(0);
            return;
        }
        float nearness = minDistance / distance, paleness = Math.Clamp(1 - nearness - 0.2f, 0, 1);
        image.Color = Color.Lerp(Ink.Blood, Ink.Bone, paleness).WithAlpha(Math.Min(1, nearness + 0.7f));
        Transform.LocalEulerAngles = new Vector3(0, 0, AngleTo(player.Transform, feet));
    }

    static bool IsInView(Camera eye, Vector3 point) => eye.WorldToViewport(point) is { Z: >= 0, X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    /// <summary>Degrees counter-clockwise from the top, which is the player's horizontal viewing direction.</summary>
    static float AngleTo(Transform player, Vector3 place)
    {
        var (way, front) = (place - player.Position, player.Forward);
        return MathF.Atan2(way.Z * front.X - way.X * front.Z, way.X * front.X + way.Z * front.Z) / Angles.ToRadians;
    }

    void GoBack()
    {
        (zombie, zombieBase) = (null, null);
        rada.OrNull()?.Despawn(SceneObject);
    }
}
