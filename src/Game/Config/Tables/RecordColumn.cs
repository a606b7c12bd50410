using System.Globalization;
using System.Reflection;

namespace GFramework;

/// <summary>A column of the text, and the field that it fills.</summary>
sealed class RecordColumn(FieldInfo info)
{
    public string Name => info.Name;

    public FieldInfo Field => info;

    /// <summary>The value for an empty cell, in the type of the field; null if the cell must not be empty.</summary>
    public object? Blank { get; } = info.GetCustomAttribute<BlankAttribute>() is { } blank
        ? Convert.ChangeType(blank.Value, info.FieldType, CultureInfo.InvariantCulture)
        : null;
}
