namespace GFramework;

/// <summary>The format of a record type's texts, if it differs from the default of one header line and no comments.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RecordLayoutAttribute : Attribute
{
    /// <summary>Number of lines at the top that are skipped.</summary>
    public int HeaderLines { get; init; } = 1;

    /// <summary>Whether lines that begin with // are skipped.</summary>
    public bool HasComments { get; init; }
}
