namespace Morvane.Engine;

/// <summary>
/// Runs one frame, the same way on every host: first-frame callbacks, physics steps, frame callbacks, routines, animation,
/// late frame, end of frame. The host supplies input before the frame and draws after it.
/// </summary>
public static class GameLoop
{
    const int MaxPhysicsSteps = 5;

    public static void Frame(float seconds)
    {
        var world = World.Current;
        int steps = Clock.Advance(seconds, MaxPhysicsSteps);
        Scenes.Change();
        for (int step = 0; step < steps; step++)
        {
            Clock.BeginStep();
            StepMotion.BeginStep();
            Crowd.Step(Clock.FixedStep);
            world.Run(Phase.PhysicsStep);
            Physics.Step();
            Clock.EndStep();
        }
        StepMotion.InterpolateAll(Clock.StepFraction);
        PointerEvents.DispatchEvents();
        world.Run(Phase.Frame);
        world.Routines.Resume(Wait.WaitKind.Frame);
        Tween.AdvanceAll();
        world.Run(Phase.Animation);
        world.Run(Phase.LateFrame);
        WidgetLayout.Run();
        world.Run(Phase.FrameEnd);
        world.Routines.Resume(Wait.WaitKind.FrameEnd);
        world.RemoveDestroyed();
        Sounds.Advance(Clock.RealDelta);
    }

    public static void NotifyPause(bool paused) =>
        World.Current.Broadcast(Callbacks.ApplicationPause, component => component.OnApplicationPause(paused));

    public static void NotifyFocus(bool focused) =>
        World.Current.Broadcast(Callbacks.ApplicationFocus, component => component.OnApplicationFocus(focused));

    public static void NotifyQuit() =>
        World.Current.Broadcast(Callbacks.ApplicationQuit, component => component.OnApplicationQuit());
}
