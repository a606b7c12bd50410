using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The marker of one zombie. The closer the zombie is, the redder and the more opaque is the marker. Only
/// visible while the zombie is out of view.
/// </summary>
public sealed class RadaObjectController : Component
{
    /// <summary>
    /// Distance in metres beyond which there is no warning. Zombies that have not entered yet wait farther away.
    /// </summary>
    const float MaxDistance = 500;

    /// <summary>Redness and opacity of the marker of a distant zombie, from 0 to 1.</summary>
    const float MinRedness = 0.2f, MinAlpha = 0.7f;

    /// <summary>Height of a crawling zombie in metres. At the player's feet it is below the edge of the screen.</summary>
    const float LyingHeight = 0.4f;

    public Widget image;

    /// <summary>At this distance in metres, and closer, the marker is fully red and opaque.</summary>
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
        UpdateMarker();
    }

    protected override void OnFrame() => UpdateMarker();

    void UpdateMarker()
    {
        if (zombie == null || zombieBase.OrNull() is not { } target || target.isDead())
        {
            ReturnToPool();
            return;
        }
        if (Player is not { mainCamera: { } camera } player)
            return;
        var feet = zombie.Position;
        float distance = Vector3.Distance(player.Transform.Position, feet);
        var head = feet + Vector3.UnitY * (target.isCrawl() ? Math.Min(height, LyingHeight) : height);
        if (IsInView(camera, feet) || IsInView(camera, head) || distance > MaxDistance)
        {
            image.Color = image.Color.WithAlpha(0);
            return;
        }
        float nearness = minDistance / distance, paleness = Math.Clamp(1 - nearness - MinRedness, 0, 1);
        image.Color = Color.Lerp(Palette.Blood, Palette.Bone, paleness).WithAlpha(Math.Min(1, nearness + MinAlpha));
        Transform.LocalEulerAngles = new Vector3(0, 0, GetAngleTo(player.Transform, feet));
    }

    static bool IsInView(Camera camera, Vector3 point) => camera.WorldToViewport(point) is { Z: >= 0, X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    /// <summary>Degrees counter-clockwise from the top, which is the player's horizontal viewing direction.</summary>
    static float GetAngleTo(Transform player, Vector3 position)
    {
        var (offset, forward) = (position - player.Position, player.Forward);
        return MathF.Atan2(offset.Z * forward.X - offset.X * forward.Z, offset.X * forward.X + offset.Z * forward.Z) / Angles.ToRadians;
    }

    void ReturnToPool()
    {
        (zombie, zombieBase) = (null, null);
        rada.OrNull()?.Despawn(SceneObject);
    }
}
