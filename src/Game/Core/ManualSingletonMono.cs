using Morvane.Engine;

namespace QProject;

/// <summary>
/// A component that registers itself as the only one of its type while it exists. If
/// there are several, the first one counts.
/// </summary>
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
