using System.Reflection;

namespace Morvane.Engine;

/// <summary>
/// The virtual methods of <see cref="Component"/> that the engine calls. Each flag is named like its method without "On",
/// because <see cref="CallbackTable"/> finds the methods by these names.
/// </summary>
[Flags]
enum Callbacks
{
    None = 0,
    PhysicsStep = 1 << Phase.PhysicsStep,
    Frame = 1 << Phase.Frame,
    Animation = 1 << Phase.Animation,
    LateFrame = 1 << Phase.LateFrame,
    FrameEnd = 1 << Phase.FrameEnd,
    FirstFrame = 1 << 8,
    ApplicationPause = 1 << 9,
    ApplicationFocus = 1 << 10,
    ApplicationQuit = 1 << 11,
    TriggerEntered = 1 << 12,
    TriggerStayed = 1 << 13,
    TriggerLeft = 1 << 14,
    CollisionBegan = 1 << 15,
    CollisionEnded = 1 << 16,
    AnyTrigger = TriggerEntered | TriggerStayed | TriggerLeft,
    AnyCollision = CollisionBegan | CollisionEnded,
}

/// <summary>What the engine must know about a component type to run it. Only overridden callbacks are called.</summary>
sealed class CallbackTable
{
    static readonly Dictionary<Type, CallbackTable> tables = [];

    public required Callbacks Overridden { get; init; }
    public required int Order { get; init; }

    public static CallbackTable Of(Type type)
    {
        lock (tables)
        {
            if (!tables.TryGetValue(type, out var table))
                tables[type] = table = new CallbackTable
                {
                    Overridden = Find(type),
                    Order = type.GetCustomAttribute<FrameOrderAttribute>(inherit: true)?.Order ?? 0,
                };
            return table;
        }
    }

    static Callbacks Find(Type type)
    {
        var found = Callbacks.None;
        foreach (var callback in Enum.GetValues<Callbacks>())
        {
            var method = callback == Callbacks.None
                ? null
                : type.GetMethod("On" + callback, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
            if (method != null && method.DeclaringType != typeof(Component))
                found |= callback;
        }
        return found;
    }
}
