namespace GFramework;

/// <summary>A field that names its record: the same value in two rows is a slip, and is reported with its line.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UniqueAttribute : Attribute;
