namespace QProject;

/// <summary>A variable in the conditions of transitions.</summary>
[RecordLayout(HasComments = true)]
public sealed class VariableDataRecord
{
    [Unique] public string name;

    /// <summary>bool, int or float.</summary>
    public string type;
}
