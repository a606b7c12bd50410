namespace Morvane.Engine;

/// <summary>The repeating callbacks of components, in their order within a frame.</summary>
static class Phase
{
    public const int PhysicsStep = 0, Frame = 1, Animation = 2, LateFrame = 3, FrameEnd = 4, Count = 5;
}

/// <summary>The components that have work in one phase, by frame order, then by age.</summary>
sealed class PhaseList(int phase)
{
    readonly List<Component> members = [], joining = [];
    bool someLeft;

    public int Count => members.Count + joining.Count;

    public void Join(Component component)
    {
        int mark = 1 << phase;
        if ((component.Phases & mark) != 0)
            return;                                 // still listed: it was disabled and enabled again since the last run
        component.Phases |= mark;
        joining.Add(component);
    }

    public void Leave() => someLeft = true;

    /// <summary>
    /// Calls all components that were active when the phase began. Those that join
    /// meanwhile are first called in the next run.
    /// </summary>
    public void Run()
    {
        Tidy();
        int count = members.Count;
        for (int i = 0; i < count; i++)
        {
            var component = members[i];
            if (!component.IsActive || !component.HadFirstFrame)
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

    void Tidy()
    {
        if (someLeft)
        {
            someLeft = false;
            Drop(members);
            Drop(joining);
        }
        if (joining.Count == 0)
            return;
        members.AddRange(joining);
        joining.Clear();
        members.Sort(static (a, b) =>
            a.Callbacks.Order != b.Callbacks.Order ? a.Callbacks.Order.CompareTo(b.Callbacks.Order) : a.Age.CompareTo(b.Age));
    }

    void Drop(List<Component> list)
    {
        int kept = 0;
        for (int i = 0; i < list.Count; i++)
            if (list[i].IsEnabledTold)
                list[kept++] = list[i];
            else
                list[i].Phases &= ~(1 << phase);
        list.RemoveRange(kept, list.Count - kept);
    }
}
