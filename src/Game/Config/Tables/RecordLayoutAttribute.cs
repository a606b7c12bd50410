namespace GFramework;

/// <summary>Says how the texts of a record type differ from the usual: one header line and no comments.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RecordLayoutAttribute : Attribute
{
    /// <summary>Lines at the top that are skipped, whatever they hold.</summary>
    public int HeaderLines { get; init; } = 1;

    /// <summary>Whether lines that begin with // are skipped.</summary>
    public bool HasComments { get; init; }
}
