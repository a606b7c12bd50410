using Morvane.Engine;

namespace QProject;

/// <summary>
/// The publisher's kit calls classes of the phone by name. Here classes of the game answer in their place: one that has its own way of
/// charging players, or of showing videos, only registers another class.
/// </summary>
public abstract partial class NativeClass
{
    static readonly PerRun<Dictionary<string, NativeClass>> known = new(() => new()
    {
        ["com.xq.sdk.pay.Payment"] = new TestPayment(),
        ["com.xq.sdk.AdAPIV2"] = new HouseVideos(),
    });

    /// <summary>Null for a class that is not there: whoever needs it then does without.</summary>
    public static NativeClass? Find(string name) => known.Value.GetValueOrDefault(name);

    /// <summary>Calls a static method. A later answer is a message to the object that the arguments name.</summary>
    public abstract object? Call(string method, params object?[] arguments);

    protected static void Answer(string receiver, string message, string text)
    {
        if (SceneObject.Find(receiver) is { } listener)
            Messages.Send(listener, message, text);
    }
}
