namespace Morvane.Engine;

/// <summary>What a <see cref="TriggerAnimator"/> does between two triggers.</summary>
[PartOfComponent]
public sealed class AnimatorState
{
    public string Name = "";

    public Motion[] Motions = [];

    /// <summary>Methods that are called on the animated object's components.</summary>
    public ClipEvent[] Events = [];

    /// <summary>The state that follows by itself; without one the last moment stays.</summary>
    public string Next = "";

    /// <summary>Until its last key and event.</summary>
    public float Seconds
    {
        get
        {
            float last = 0;
            foreach (var motion in Motions)
                last = Math.Max(last, motion.Seconds);
            foreach (var moment in Events)
                last = Math.Max(last, moment.Time);
            return last;
        }
    }

    internal void Show(float time)
    {
        foreach (var motion in Motions)
            motion.Show(time);
    }
}
