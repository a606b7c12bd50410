namespace GFramework;

/// <summary>What a field takes from an empty cell. Without it the cell must be filled, unless it is a text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BlankAttribute(object value) : Attribute
{
    public object Value { get; } = value;
}
