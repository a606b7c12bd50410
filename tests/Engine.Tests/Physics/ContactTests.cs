using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class ContactTests : Fresh
{
    sealed class Listener : Component
    {
        public readonly List<string> Heard = [];
        public Action<Collider>? OnEnter;

        protected internal override void OnTriggerEntered(Collider other)
        {
            Heard.Add("in " + other.Name);
            OnEnter?.Invoke(other);
        }

        protected internal override void OnTriggerStayed(Collider other) => Heard.Add("stays " + other.Name);

        protected internal override void OnTriggerLeft(Collider other) => Heard.Add("out " + other.Name);

        protected internal override void OnCollisionBegan(Collision collision) =>
            Heard.Add($"hit {collision.SceneObject.Name} at {MathF.Round(collision.Point.Y, 1) + 0:F1}");

        protected internal override void OnCollisionEnded(Collision collision) => Heard.Add("free of " + collision.SceneObject.Name);

        public string[] Take()
        {
            string[] heard = [.. Heard];
            Heard.Clear();
            return heard;
        }
    }

    static BoxCollider Box(string name, Vector3 at, bool trigger = false)
    {
        var box = new SceneObject(name).AddComponent<BoxCollider>();
        box.Transform.Position = at;
        box.IsTrigger = trigger;
        return box;
    }

    static BoxCollider Zombie(Vector3 at)
    {
        var zombie = Box("zombie", at);
        zombie.AddComponent<RigidBody>().IsKinematic = true;
        return zombie;
    }

    [Fact]
    public void A_trigger_notifies_both_objects_of_entering_staying_and_leaving()
    {
        var fence = Box("fence", default, trigger: true);
        var zombie = Zombie(new(3, 0, 0));
        var (atFence, atZombie) = (fence.AddComponent<Listener>(), zombie.AddComponent<Listener>());
        Frames(2);
        Assert.Empty(atFence.Take());

        zombie.Transform.Position = new(0.8f, 0, 0);
        Frames(3);
        Assert.Equal(["in zombie", "stays zombie", "stays zombie"], atFence.Take());
        Assert.Equal(["in fence", "stays fence", "stays fence"], atZombie.Take());

        zombie.Transform.Position = new(3, 0, 0);
        Frames(2);
        Assert.Equal(["out zombie"], atFence.Take());
    }

    [Fact]
    public void Disabling_a_collider_counts_as_leaving_and_enabling_it_as_entering()
    {
        var listener = Box("fence", default, trigger: true).AddComponent<Listener>();
        var zombie = Zombie(default);
        Frames();
        listener.Take();

        zombie.SceneObject.SetActive(false);
        zombie.SceneObject.SetActive(true);         // an object pool does this within one frame
        Frames();
        Assert.Equal(["out zombie", "in zombie"], listener.Take());

        zombie.Enabled = false;
        Frames(2);
        Assert.Equal(["out zombie"], listener.Take());

        zombie.Enabled = true;
        Frames();
        listener.Take();
        zombie.SceneObject.DestroyNow();
        Frames(2);
        Assert.Empty(listener.Take());
        Sound(Log.Errors);
    }

    [Fact]
    public void Trigger_callbacks_may_disable_or_destroy_the_other_object()
    {
        var first = Box("first", default, trigger: true).AddComponent<Listener>();
        var second = Box("second", default, trigger: true).AddComponent<Listener>();
        var zombie = Zombie(default);
        first.OnEnter = other => other.SceneObject.DestroyNow();
        Frames(3);
        Assert.Equal(["in zombie"], first.Take());
        Assert.Empty(second.Take());
        Assert.True(zombie == null);
        Sound(Log.Errors);
    }

    [Fact]
    public void Triggers_ignore_separated_layers_and_static_objects()
    {
        var listener = Box("zone", default, trigger: true).AddComponent<Listener>();
        Box("ground", default);
        var zombie = Zombie(default);
        (listener.SceneObject.Layer, zombie.SceneObject.Layer) = (3, 12);
        Layers.SetShouldCollide(3, 12, false);
        Frames(3);
        Assert.Empty(listener.Take());
    }

    [Fact]
    public void Solid_bodies_report_when_they_start_and_stop_touching()
    {
        var ground = Box("ground", new(0, -0.5f, 0));
        var ball = new SceneObject("grenade").AddComponent<SphereCollider>();
        ball.Transform.Position = new(0, 1.5f, 0);
        var body = ball.AddComponent<RigidBody>();
        var listener = ball.AddComponent<Listener>();
        Frames(150);
        Assert.Equal(["hit ground at 0.0"], listener.Take());
        body.Velocity = new Vector3(0, 4, 0);
        Frames(5);
        Assert.Equal(["free of ground"], listener.Take());
        Assert.Same(ground.SceneObject, SceneObject.Find("ground"));
    }

    [Fact]
    public void A_rigid_body_receives_the_contacts_of_its_child_colliders()
    {
        var body = new SceneObject("arrow").AddComponent<RigidBody>();
        body.IsKinematic = true;
        var listener = body.AddComponent<Listener>();
        Box("tip", default, trigger: true).Transform.SetParent(body.Transform);
        Box("own trigger", default, trigger: true).Transform.SetParent(body.Transform);
        Box("target", default);
        Frames();
        Assert.Equal(["in target", "in target"], listener.Take());
    }
}
