namespace Morvane.Engine;

/// <summary>The repeating callbacks of components, in their order within a frame.</summary>
static class Phase
{
    public const int PhysicsStep = 0, Frame = 1, Animation = 2, LateFrame = 3, FrameEnd = 4, Count = 5;
}

/// <summary>The components that have work in one phase, by frame order, then by age.</summary>
sealed class PhaseList(int phase)
{
    readonly List<Component> components = [], newComponents = [];
    bool hasInactive;

    public int Count => components.Count + newComponents.Count;

    public void Add(Component component)
    {
        int bit = 1 << phase;
        if ((component.ListedPhases & bit) != 0)
            return;                                 // still listed: it was disabled and enabled again since the last run
        component.ListedPhases |= bit;
        newComponents.Add(component);
    }

    public void MarkInactive() => hasInactive = true;

    /// <summary>
    /// Calls all components that were active when the phase began. Those that join
    /// meanwhile are first called in the next run.
    /// </summary>
    public void Run()
    {
        UpdateList();
        int count = components.Count;
        for (int i = 0; i < count; i++)
        {
            var component = components[i];
            if (!component.IsActive || !component.HasHadFirstFrame)
                continue;
            try
            {
                switch (phase)
                {
                    case Phase.PhysicsStep: component.OnPhysicsStep(); break;
                    case Phase.Frame: component.OnFrame(); break;
                    case Phase.Animation: component.OnAnimation(); break;
                    case Phase.LateFrame: component.OnLateFrame(); break;
                    case Phase.FrameEnd: component.OnFrameEnd(); break;
                }
            }
            catch (Exception error)
            {
                Log.Error(component, error);
            }
        }
    }

    void UpdateList()
    {
        if (hasInactive)
        {
            hasInactive = false;
            RemoveInactive(components);
            RemoveInactive(newComponents);
        }
        if (newComponents.Count == 0)
            return;
        components.AddRange(newComponents);
        newComponents.Clear();
        components.Sort(static (a, b) =>
            a.Callbacks.Order != b.Callbacks.Order ? a.Callbacks.Order.CompareTo(b.Callbacks.Order) : a.CreationNumber.CompareTo(b.CreationNumber));
    }

    void RemoveInactive(List<Component> list)
    {
        int kept = 0;
        for (int i = 0; i < list.Count; i++)
            if (list[i].IsRegistered)
                list[kept++] = list[i];
            else
                list[i].ListedPhases &= ~(1 << phase);
        list.RemoveRange(kept, list.Count - kept);
    }
}
