namespace Morvane.Engine;

/// <summary>
/// What a component tells others when something happens to it, such as a click. In templates a method name is enough:
/// <c>click: OnBuy</c>, or <c>click: {to: Tabs, call: Show, with: 2}</c>.
/// </summary>
[PartOfComponent]
public sealed class Notice
{
    /// <summary>Who is told; without it the nearest object upwards that has the method.</summary>
    public SceneObject? To;

    public string Call = "";

    /// <summary>A whole number, a number, a text or a truth value; none calls without an argument.</summary>
    public object? With;

    /// <summary>False when nobody has such a method, which is logged.</summary>
    public bool Send(Component sender)
    {
        if ((To.OrNull() ?? FindReceiver(sender)) is { } receiver && Messages.SendBoxed(receiver, Call, With))
            return true;
        Log.ErrorOnce($"{sender} calls \"{Call}\", but no object has this method");
        return false;
    }

    /// <summary>The nearest object upwards that has the method.</summary>
    internal SceneObject? FindReceiver(Component sender)
    {
        for (var place = sender.Transform; place is not null; place = place.Parent)
            if (Messages.Hears(place.SceneObject, Call))
                return place.SceneObject;
        return null;
    }
}
