namespace GFramework;

/// <summary>
/// The value of a field if its cell is empty. Without this attribute the cell must
/// not be empty, unless the field is a string.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BlankAttribute(object value) : Attribute
{
    public object Value { get; } = value;
}
