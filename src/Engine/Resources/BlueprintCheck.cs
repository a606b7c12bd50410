namespace Morvane.Engine;

/// <summary>Checks the first tree built from a template for mistakes that would otherwise be noticed much later.</summary>
sealed class BlueprintCheck(Blueprint blueprint, BuiltTree tree)
{
    public void Run()
    {
        for (int component = 0; component < tree.Components.Length; component++)
            if (tree.Components[component] is IChecked checkable)
                checkable.Check((setting, mistake) => Report(component, setting, mistake));
        foreach (var assignment in blueprint.Assignments)
            if (typeof(MessageCall).IsAssignableFrom(assignment.Setting.Type))
                Check((MessageCall?)assignment.Setting.Get(tree.Components[assignment.Component]!), assignment);
            else if (assignment.Setting.Type == typeof(List<MessageCall>))
                foreach (var message in (List<MessageCall>)assignment.Setting.Get(tree.Components[assignment.Component]!)!)
                    Check(message, assignment);
            else if (assignment.Setting.Name is "Icon" or "IconName" && tree.Components[assignment.Component] is Widget widget
                && assignment.Setting.Get(widget) is string { Length: > 0 } icon && !Brush.HasIcon(icon))
                assignment.File.Report(assignment.Source, $"there is no icon {icon}");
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

    void Check(MessageCall? message, in Blueprint.Assignment assignment)
    {
        if (message == null)
            return;
        var sender = tree.Components[assignment.Component]!;
        if (sender is Button or ButtonFace && message.Method == "OnClick" && (message.Target ?? message.FindReceiver(sender)) == sender.SceneObject)
        {
            // The button has a method of this name, too. It would call itself until the program crashes.
            assignment.File.Report(assignment.Source, "a click already calls OnClick on its own object");
        }
        else if (message.Target is { } receiver)
        {
            if (!Messages.HasReceiver(receiver, message.Method))
                assignment.File.Report(assignment.Source, $"{receiver.Name} has no [Message] method {message.Method}");
        }
        // The parents of this tree are not known yet: a part may be loaded before the screens that handle its messages.
        else if (message.FindReceiver(sender) == null && !ComponentTypes.HasAnyReceiver(message.Method))
            assignment.File.Report(assignment.Source, $"no component has a [Message] method {message.Method}");
    }
}
