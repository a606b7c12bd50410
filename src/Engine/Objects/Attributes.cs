namespace Morvane.Engine;

/// <summary>Marks a member that is not public as a setting: templates can set it, and copies take it over.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SettingAttribute : Attribute;

/// <summary>Marks a public member as state of one instance: templates cannot set it, and copies start with its default.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RuntimeAttribute : Attribute;

/// <summary>
/// Marks a text as the path of a resource of this kind. A template that sets it loads the resource
/// too, and reports a wrong path with its line.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PathOfAttribute(Type kind) : Attribute
{
    public Type Kind { get; } = kind;
}

/// <summary>
/// Marks a plain class whose instances belong to one component. Each copy of the component gets its own instance.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class PartOfComponentAttribute : Attribute;

/// <summary>Marks a method that may be called by its name: by buttons, clip events and messages to objects.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MessageAttribute : Attribute;

/// <summary>
/// Sets where in a phase the components of a type run: lower numbers first, 0 by default. With
/// equal numbers the older component runs first.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
