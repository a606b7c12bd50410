using Morvane.Engine;

namespace QProject;

/// <summary>
/// Replaces a class of the phone that the publisher's SDK calls by its name. To use another payment service or ad network,
/// register another class.
/// </summary>
public abstract partial class NativeClass
{
    static readonly PerRun<Dictionary<string, NativeClass>> classesByName = new(() => new()
    {
        ["com.xq.sdk.pay.Payment"] = new TestPayment(),
        ["com.xq.sdk.AdAPIV2"] = new LocalAdNetwork(),
    });

    /// <summary>Returns null if the class does not exist. The caller then has to work without it.</summary>
    public static NativeClass? Find(string name) => classesByName.Value.GetValueOrDefault(name);

    /// <summary>
    /// Calls a static method. If the result comes later, it is sent as a message to the object named in the arguments.
    /// </summary>
    public abstract object? Call(string method, params object?[] arguments);

    protected static void SendResult(string receiver, string message, string text)
    {
        if (SceneObject.Find(receiver) is { } listener)
            Messages.Send(listener, message, text);
    }
}
