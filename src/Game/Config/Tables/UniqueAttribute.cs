namespace GFramework;

/// <summary>
/// Marks a field that identifies its record. Two rows with the same value are a mistake, which is reported with its line.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UniqueAttribute : Attribute;
