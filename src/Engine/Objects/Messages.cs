using System.Globalization;
using System.Reflection;

namespace Morvane.Engine;

/// <summary>Calls methods by name, through delegates that are bound once per type.</summary>
public static class Messages
{
    static readonly Dictionary<(Type Type, string Name), Delegate?> delegates = [];

    /// <summary>Calls the message on every component of the object that has it. Returns false if none has.</summary>
    public static bool Send(SceneObject receiver, string message)
    {
        bool isHandled = false;
        for (int i = 0; i < receiver.Components.Count; i++)
            isHandled |= Send(receiver.Components[i], message);
        return isHandled;
    }

    public static bool Send<T>(SceneObject receiver, string message, T argument)
    {
        bool isHandled = false;
        for (int i = 0; i < receiver.Components.Count; i++)
            isHandled |= Send(receiver.Components[i], message, argument);
        return isHandled;
    }

    public static bool Send(Component receiver, string message) =>
        GetDelegate(receiver.GetType(), message) is Action<Component> call && Call<object?>(call, receiver, message, null);

    /// <summary>Also calls methods without a parameter; the argument is then dropped.</summary>
    public static bool Send<T>(Component receiver, string message, T argument) =>
        GetDelegate(receiver.GetType(), message) is { } call && Call(call, receiver, message, argument);

    /// <summary>
    /// For arguments whose type is known only at run time. Numbers and texts are converted to the
    /// parameter's type. Slower than the other overloads.
    /// </summary>
    public static bool SendBoxed(SceneObject receiver, string message, object? argument)
    {
        bool isHandled = false;
        for (int i = 0; i < receiver.Components.Count; i++)
            if (FindMethod(receiver.Components[i].GetType(), message) is { } method)
                isHandled |= Call<object?>(new Action<Component>(component =>
                    method.Invoke(component, method.GetParameters() is [var parameter] ? [Convert(argument, parameter.ParameterType)] : [])),
                    receiver.Components[i], message, null);
        return isHandled;
    }

    /// <summary>Exceptions thrown by the method are logged with the receiver and not passed on.</summary>
    static bool Call<T>(Delegate method, Component receiver, string message, T argument)
    {
        try
        {
            switch (method)
            {
                case Action<Component> withoutArgument:
                    withoutArgument(receiver);
                    break;
                case Action<Component, T> withArgument:
                    withArgument(receiver, argument);
                    break;
                case Action<Component, object?> withArgument:
                    withArgument(receiver, argument);
                    break;
                default:
                    Log.Error($"{receiver}: the message {message} takes {method.GetType().GenericTypeArguments[1].Name}, not {typeof(T).Name}");
                    break;
            }
        }
        catch (Exception error)
        {
            Log.Error(receiver, error is TargetInvocationException { InnerException: { } inner } ? inner : error);
        }
        return true;
    }

    static object? Convert(object? argument, Type type) =>
        argument is IConvertible && !type.IsInstanceOfType(argument)
            ? type.IsEnum ? Enum.ToObject(type, argument) : System.Convert.ChangeType(argument, type, CultureInfo.InvariantCulture)
            : argument;

    /// <summary>Whether the message has a parameter of just this type.</summary>
    public static bool AcceptsArgument<T>(Type type, string message) => GetDelegate(type, message) is Action<Component, T>;

    /// <summary>Whether a component of the object has such a method.</summary>
    public static bool HasReceiver(SceneObject receiver, string message)
    {
        foreach (var component in receiver.Components)
            if (GetDelegate(component.GetType(), message) != null)
                return true;
        return false;
    }

    /// <summary>Finds the method for a message. Public for content checks.</summary>
    public static MethodInfo? FindMethod(Type type, string message)
    {
        for (var level = type; level != null && level != typeof(Component); level = level.BaseType)
            foreach (var member in level.GetMember(                 // by name: some types have hundreds of methods
                message, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (member is MethodInfo method && method.GetParameters().Length <= 1 && IsMessage(method))
                    return method;
        return null;
    }

    static bool IsMessage(MethodInfo method) => method.IsDefined(typeof(MessageAttribute), inherit: true);

    static Delegate? GetDelegate(Type type, string message)
    {
        lock (delegates)
        {
            if (!delegates.TryGetValue((type, message), out var call))
                delegates[(type, message)] = call = FindMethod(type, message) is { } method ? Bind(method) : null;
            return call;
        }
    }

    static Delegate Bind(MethodInfo method)
    {
        var owner = method.DeclaringType!;
        var parameters = method.GetParameters();
        string binder = parameters.Length == 0 ? nameof(BindWithoutArgument) : nameof(BindWithArgument);
        var types = parameters.Length == 0 ? new[] { owner } : [owner, parameters[0].ParameterType];
        return (Delegate)typeof(Messages).GetMethod(binder, BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(types).Invoke(null, [method])!;
    }

    static Action<Component> BindWithoutArgument<TOwner>(MethodInfo method) where TOwner : Component
    {
        if (method.ReturnType != typeof(void))
            return receiver => method.Invoke(receiver, null);
        var call = method.CreateDelegate<Action<TOwner>>();
        return receiver => call((TOwner)receiver);
    }

    static Action<Component, TArgument> BindWithArgument<TOwner, TArgument>(MethodInfo method) where TOwner : Component
    {
        if (method.ReturnType != typeof(void))
            return (receiver, argument) => method.Invoke(receiver, [argument]);
        var call = method.CreateDelegate<Action<TOwner, TArgument>>();
        return (receiver, argument) => call((TOwner)receiver, argument);
    }
}
