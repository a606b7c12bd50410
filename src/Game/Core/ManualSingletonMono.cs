using Morvane.Engine;

namespace QProject;

/// <summary>A component that records itself as the one of its type while it lives. The first one wins.</summary>
public abstract class ManualSingletonMono<T> : Component where T : Component
{
    static readonly PerRun<T?> slot = new(() => null);

    public static T? instance => slot.Value.OrNull();

    protected override void OnCreated()
    {
        if (slot.Value == null)
            slot.Value = (T)(Component)this;
    }

    protected override void OnRemoved()
    {
        if (ReferenceEquals(slot.Value, this))
            slot.Value = null;
    }
}
