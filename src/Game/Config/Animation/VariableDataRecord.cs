namespace QProject;

/// <summary>A variable on which transitions depend.</summary>
[RecordLayout(HasComments = true)]
public sealed class VariableDataRecord
{
    [Unique] public string name;

    /// <summary>bool, int or float.</summary>
    public string type;
}
