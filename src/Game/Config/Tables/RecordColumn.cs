using System.Globalization;
using System.Reflection;

namespace GFramework;

/// <summary>A field of a record type that the text fills.</summary>
sealed class RecordColumn(FieldInfo info)
{
    public string Name => info.Name;

    public FieldInfo Field => info;

    /// <summary>The value of an empty cell, of the field's own type; null where the cell must be filled.</summary>
    public object? Blank { get; } = info.GetCustomAttribute<BlankAttribute>() is { } blank
        ? Convert.ChangeType(blank.Value, info.FieldType, CultureInfo.InvariantCulture)
        : null;
}
