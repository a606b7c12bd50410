namespace Morvane.Engine;

/// <summary>Checks the first tree built from a template for mistakes that would otherwise be noticed much later.</summary>
sealed class BlueprintCheck(Blueprint blueprint, BuiltTree tree)
{
    public void Run()
    {
        for (int component = 0; component < tree.Components.Length; component++)
            if (tree.Components[component] is IChecked careful)
                careful.Check((setting, mistake) => Report(component, setting, mistake));
        foreach (var assignment in blueprint.Assignments)
            if (typeof(Notice).IsAssignableFrom(assignment.Setting.Type))
                Check((Notice?)assignment.Setting.Get(tree.Components[assignment.Component]!), assignment);
            else if (assignment.Setting.Type == typeof(List<Notice>))
                foreach (var notice in (List<Notice>)assignment.Setting.Get(tree.Components[assignment.Component]!)!)
                    Check(notice, assignment);
    }

    void Report(int component, string setting, string mistake)
    {
        foreach (var assignment in blueprint.Assignments)
            if (assignment.Component == component && assignment.Setting.Name == setting)
            {
                assignment.File.Report(assignment.Source, mistake);
                return;
            }
        Log.Error($"{tree.Components[component]}: {mistake}");
    }

    void Check(Notice? notice, in Blueprint.Assignment assignment)
    {
        if (notice == null)
            return;
        if (notice.To is { } receiver)
        {
            if (!Messages.HasReceiver(receiver, notice.Call))
                assignment.File.Report(assignment.Source, $"{receiver.Name} has no [Message] method {notice.Call}");
        }
        // The parents of this tree are not known yet: a part may be loaded before the screens that handle its messages.
        else if (notice.FindReceiver(tree.Components[assignment.Component]!) == null && !ComponentTypes.HasAnyReceiver(notice.Call))
            assignment.File.Report(assignment.Source, $"no component has a [Message] method {notice.Call}");
    }
}
