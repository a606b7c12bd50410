using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class RayTests : EngineTest
{
    static T Add<T>(Vector3 at, Action<T>? configure = null) where T : Collider, new()
    {
        var collider = new SceneObject(typeof(T).Name).AddComponent<T>();
        collider.Transform.Position = at;
        configure?.Invoke(collider);
        return collider;
    }

    public static TheoryData<Type, Vector3, Vector3, float, float, Vector3> Hits => new()
    {
        // collider 10 m ahead, start and direction of the ray, its radius, distance of the hit (-1 for none), and normal
        { typeof(BoxCollider), new(0.3f, 0.2f, 0), new(0, 0, 2), 0, 9.5f, -Vector3.UnitZ },
        { typeof(BoxCollider), new(0.3f, 0.2f, 0), Vector3.UnitZ, 0.25f, 9.25f, -Vector3.UnitZ },
        { typeof(BoxCollider), new(0.7f, 0, 0), Vector3.UnitZ, 0, -1, default },
        { typeof(BoxCollider), new(0.5f + 0.3f, 0, 0), Vector3.UnitZ, 0.5f, 9.5f - 0.4f, new(0.6f, 0, -0.8f) },
        { typeof(BoxCollider), new(0.5f + 0.4f, 0.5f + 0.4f, 0), Vector3.UnitZ, 0.5f, -1, default },
        { typeof(SphereCollider), Vector3.Zero, Vector3.UnitZ, 0, 9.5f, -Vector3.UnitZ },
        { typeof(SphereCollider), new(0.3f, 0, 0), Vector3.UnitZ, 0, 9.6f, new(0.6f, 0, -0.8f) },
        { typeof(SphereCollider), new(0.6f, 0, 0), Vector3.UnitZ, 0.5f, 9.2f, new(0.6f, 0, -0.8f) },
        { typeof(CapsuleCollider), new(0.3f, 0.4f, 0), Vector3.UnitZ, 0, 9.6f, new(0.6f, 0, -0.8f) },
        { typeof(CapsuleCollider), new(0, 10, 10), -Vector3.UnitY, 0, 9, Vector3.UnitY },
        { typeof(CapsuleCollider), new(0.4f, 0.9f, 0), Vector3.UnitZ, 0, -1, default },
    };

    [Theory, MemberData(nameof(Hits))]
    public void A_ray_ends_at_the_surface(Type kind, Vector3 from, Vector3 direction, float radius, float distance, Vector3 normal)
    {
        var collider = (Collider)new SceneObject("target").AddComponent(kind);
        collider.Transform.Position = new Vector3(0, 0, 10);

        bool isHit = Physics.SphereCast(from, radius, direction, out var hit);

        Assert.Equal(distance >= 0, isHit);
        if (!isHit)
            return;
        Assert.Equal(distance, hit.Distance, 0.001f);
        Assert.True(Vector3.Distance(normal, hit.Normal) < 0.01f, $"{hit.Normal}");
        var center = from + Vector3.Normalize(direction) * distance;
        Assert.True(Vector3.Distance(center - normal * radius, hit.Point) < 0.01f, $"{hit.Point}");
        Assert.Same(collider, hit.Collider);
    }

    [Fact]
    public void Colliders_follow_the_rotation_and_scale_of_their_object()
    {
        var parent = new SceneObject("parent").Transform;
        var box = Add<BoxCollider>(default, box => box.Size = new Vector3(4, 1, 1));
        box.Transform.SetParent(parent, keepWorld: false);
        Assert.False(Physics.Raycast(new(0, 0, -10), Vector3.UnitX, out _));

        parent.Position = new Vector3(0, 0, 5);
        parent.EulerAngles = new Vector3(0, 90, 0);
        parent.LocalScale = new Vector3(2, 2, 2);

        Assert.True(Physics.Raycast(default, Vector3.UnitZ, out var hit));
        Assert.Equal(1, hit.Distance, 0.001f);
        box.Size = Vector3.One;
        Assert.True(Physics.Raycast(default, Vector3.UnitZ, out hit));
        Assert.Equal(4, hit.Distance, 0.001f);
    }

    [Fact]
    public void All_hits_are_sorted_and_filtered_by_layer()
    {
        const int zombies = 12, ground = 14;
        var far = Add<BoxCollider>(new(0, 0, 30), box => box.SceneObject.Layer = ground);
        var near = Add<SphereCollider>(new(0, 0, 10), ball => ball.SceneObject.Layer = zombies);
        var onOtherLayer = Add<SphereCollider>(new(0, 0, 15));
        var disabled = Add<SphereCollider>(new(0, 0, 16), ball => ball.SceneObject.Layer = zombies);
        disabled.Enabled = false;
        var hits = new List<RayHit>();

        Physics.SphereCastAll(default, 0, Vector3.UnitZ, hits, 100, 1 << zombies | 1 << ground);
        Assert.Equal([near, far], hits.Select(hit => hit.Collider));
        Assert.True(Physics.Raycast(default, Vector3.UnitZ, out var first, mask: 1 << ground));
        Assert.Same(far, first.Collider);
        Assert.False(Physics.Raycast(default, Vector3.UnitZ, out _, 29.4f, 1 << ground));

        onOtherLayer.SceneObject.DestroyNow();
        Physics.SphereCastAll(default, 0, Vector3.UnitZ, hits);
        Assert.Equal([near, far], hits.Select(hit => hit.Collider));
    }

    [Fact]
    public void A_ray_that_starts_inside_a_collider_hits_it_immediately()
    {
        var box = Add<BoxCollider>(default);
        Assert.True(Physics.Raycast(default, Vector3.UnitZ, out var hit));
        Assert.Equal((box, 0, Vector3.Zero), (hit.Collider, hit.Distance, hit.Point));
    }

    [Fact]
    public void A_single_collider_can_be_tested()
    {
        Add<BoxCollider>(new(0, 0, 5));
        var behind = Add<BoxCollider>(new(0, 0, 10));
        Assert.True(behind.Raycast(default, Vector3.UnitZ, out var hit));
        Assert.Equal(9.5f, hit.Distance, 0.001f);
        Assert.False(behind.Raycast(default, Vector3.UnitZ, out _, 9));
    }
}
