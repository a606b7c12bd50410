using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class ContactTests : EngineTest
{
    sealed class ContactRecorder : Component
    {
        public readonly List<string> Received = [];
        public Action<Collider>? OnEnter;

        protected internal override void OnTriggerEntered(Collider other)
        {
            Received.Add("in " + other.Name);
            OnEnter?.Invoke(other);
        }

        protected internal override void OnTriggerStayed(Collider other) => Received.Add("stays " + other.Name);

        protected internal override void OnTriggerLeft(Collider other) => Received.Add("out " + other.Name);

        protected internal override void OnCollisionBegan(Collision collision) =>
            Received.Add($"hit {collision.SceneObject.Name} at {MathF.Round(collision.Point.Y, 1) + 0:F1}");

        protected internal override void OnCollisionEnded(Collision collision) => Received.Add("free of " + collision.SceneObject.Name);

        public string[] GetAndClear()
        {
            string[] received = [.. Received];
            Received.Clear();
            return received;
        }
    }

    static BoxCollider AddBox(string name, Vector3 at, bool trigger = false)
    {
        var box = new SceneObject(name).AddComponent<BoxCollider>();
        box.Transform.Position = at;
        box.IsTrigger = trigger;
        return box;
    }

    static BoxCollider AddZombie(Vector3 at)
    {
        var zombie = AddBox("zombie", at);
        zombie.AddComponent<RigidBody>().IsKinematic = true;
        return zombie;
    }

    [Fact]
    public void A_trigger_notifies_both_objects_of_entering_staying_and_leaving()
    {
        var fence = AddBox("fence", default, trigger: true);
        var zombie = AddZombie(new(3, 0, 0));
        var (atFence, atZombie) = (fence.AddComponent<ContactRecorder>(), zombie.AddComponent<ContactRecorder>());
        AdvanceFrames(2);
        Assert.Empty(atFence.GetAndClear());

        zombie.Transform.Position = new(0.8f, 0, 0);
        AdvanceFrames(3);
        Assert.Equal(["in zombie", "stays zombie", "stays zombie"], atFence.GetAndClear());
        Assert.Equal(["in fence", "stays fence", "stays fence"], atZombie.GetAndClear());

        zombie.Transform.Position = new(3, 0, 0);
        AdvanceFrames(2);
        Assert.Equal(["out zombie"], atFence.GetAndClear());
    }

    [Fact]
    public void Disabling_a_collider_counts_as_leaving_and_enabling_it_as_entering()
    {
        var recorder = AddBox("fence", default, trigger: true).AddComponent<ContactRecorder>();
        var zombie = AddZombie(default);
        AdvanceFrames();
        recorder.GetAndClear();

        zombie.SceneObject.SetActive(false);
        zombie.SceneObject.SetActive(true);         // an object pool does this within one frame
        AdvanceFrames();
        Assert.Equal(["out zombie", "in zombie"], recorder.GetAndClear());

        zombie.Enabled = false;
        AdvanceFrames(2);
        Assert.Equal(["out zombie"], recorder.GetAndClear());

        zombie.Enabled = true;
        AdvanceFrames();
        recorder.GetAndClear();
        zombie.SceneObject.DestroyNow();
        AdvanceFrames(2);
        Assert.Empty(recorder.GetAndClear());
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Trigger_callbacks_may_disable_or_destroy_the_other_object()
    {
        var first = AddBox("first", default, trigger: true).AddComponent<ContactRecorder>();
        var second = AddBox("second", default, trigger: true).AddComponent<ContactRecorder>();
        var zombie = AddZombie(default);
        first.OnEnter = other => other.SceneObject.DestroyNow();
        AdvanceFrames(3);
        Assert.Equal(["in zombie"], first.GetAndClear());
        Assert.Empty(second.GetAndClear());
        Assert.True(zombie == null);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Triggers_ignore_separated_layers_and_static_objects()
    {
        var recorder = AddBox("zone", default, trigger: true).AddComponent<ContactRecorder>();
        AddBox("ground", default);
        var zombie = AddZombie(default);
        (recorder.SceneObject.Layer, zombie.SceneObject.Layer) = (3, 12);
        Layers.SetShouldCollide(3, 12, false);
        AdvanceFrames(3);
        Assert.Empty(recorder.GetAndClear());
    }

    [Fact]
    public void Solid_bodies_report_when_they_start_and_stop_touching()
    {
        var ground = AddBox("ground", new(0, -0.5f, 0));
        var ball = new SceneObject("grenade").AddComponent<SphereCollider>();
        ball.Transform.Position = new(0, 1.5f, 0);
        var body = ball.AddComponent<RigidBody>();
        var recorder = ball.AddComponent<ContactRecorder>();
        AdvanceFrames(150);
        Assert.Equal(["hit ground at 0.0"], recorder.GetAndClear());
        body.Velocity = new Vector3(0, 4, 0);
        AdvanceFrames(5);
        Assert.Equal(["free of ground"], recorder.GetAndClear());
        Assert.Same(ground.SceneObject, SceneObject.Find("ground"));
    }

    [Fact]
    public void A_rigid_body_receives_the_contacts_of_its_child_colliders()
    {
        var body = new SceneObject("arrow").AddComponent<RigidBody>();
        body.IsKinematic = true;
        var recorder = body.AddComponent<ContactRecorder>();
        AddBox("tip", default, trigger: true).Transform.SetParent(body.Transform);
        AddBox("own trigger", default, trigger: true).Transform.SetParent(body.Transform);
        AddBox("target", default);
        AdvanceFrames();
        Assert.Equal(["in target", "in target"], recorder.GetAndClear());
    }
}
