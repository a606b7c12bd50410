namespace GFramework;

/// <summary>Marks a field that is filled after loading, and has no column in the text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NoColumnAttribute : Attribute;
