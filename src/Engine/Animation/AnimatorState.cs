namespace Morvane.Engine;

/// <summary>A state of a <see cref="TriggerAnimator"/>, with its motions and events.</summary>
[PartOfComponent]
public sealed class AnimatorState
{
    public string Name = "";

    public Motion[] Motions = [];

    /// <summary>Methods that are called on the animated object's components.</summary>
    public ClipEvent[] Events = [];

    /// <summary>The state that follows automatically; if empty, the last pose remains.</summary>
    public string Next = "";

    /// <summary>Duration in seconds, until the last key or event.</summary>
    public float Seconds
    {
        get
        {
            float last = 0;
            foreach (var motion in Motions)
                last = Math.Max(last, motion.Seconds);
            foreach (var clipEvent in Events)
                last = Math.Max(last, clipEvent.Time);
            return last;
        }
    }

    internal void Apply(float time)
    {
        foreach (var motion in Motions)
            motion.Apply(time);
    }
}
