using Xunit;

namespace Morvane.Engine.Tests;

public class TriggerAnimatorTests : ContentTest
{
    class Box : Component
    {
        public List<string> Received { get; } = [];

        [Message] void ShakeDone() => Received.Add("ShakeDone");
    }

    readonly SceneObject chest;
    readonly TriggerAnimator animator;

    Transform Lid => chest.Transform.Find("Lid")!;

    public TriggerAnimatorTests()
    {
        Write("Chest.yaml", """
            components:
            - TriggerAnimatorTests.Box
            - TriggerAnimator:
                states:
                - name: Idle
                - name: Shake
                  motions:
                  - {kind: Rotation, keys: [[0, 0, 0, 0], [0.5, 0, 0, 20], [1, 0, 0, 0]]}
                  - {of: Lid, kind: Position, keys: [[0, 0, 3, 0], [1, 0, 5, 0]]}
                  events: [{method: ShakeDone, time: 1}]
                - name: Open
                  motions: [{of: Lid, kind: Scale, keys: [[0, 2, 2, 2]]}]
                  next: Idle
            children: [{name: Lid, position: [0, 1, 0]}]
            """.Replace("TriggerAnimatorTests.Box", "Box"));
        chest = Resources.Template("Chest")!.Create();
        animator = chest.GetComponent<TriggerAnimator>()!;
        AdvanceFrames();
    }

    [Fact]
    public void A_trigger_plays_the_state_of_its_name_and_raises_its_events()
    {
        animator.Trigger("Shake");
        AdvanceFrames(25);
        Assert.Equal((20, 4), (MathF.Round(chest.Transform.LocalEulerAngles.Z), MathF.Round(Lid.LocalPosition.Y, 2)));
        AdvanceFrames(50);
        Assert.Equal(["ShakeDone"], chest.GetComponent<Box>()!.Received);
        Assert.Equal(5, Lid.LocalPosition.Y, 1e-3f);
        animator.Trigger("Open");
        AdvanceFrames();
        Assert.Equal((1, 2), (Lid.LocalPosition.Y, Lid.LocalScale.X));
        AdvanceFrames(2);
        Assert.Equal(("Idle", 1), (animator.State, Lid.LocalScale.X));
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_trigger_on_an_inactive_animator_fires_when_it_is_activated()
    {
        animator.Trigger("Shake");
        AdvanceFrames(10);
        chest.SetActive(false);
        animator.Trigger("Open");
        AdvanceFrames(10);
        chest.SetActive(true);
        Assert.Equal(("Idle", 1), (animator.State, Lid.LocalPosition.Y));
        AdvanceFrames();
        Assert.Equal("Open", animator.State);
        animator.Trigger("Burst");
        AdvanceFrames();
        Assert.Contains("no state Burst", Assert.Single(Log.Errors));
    }
}
