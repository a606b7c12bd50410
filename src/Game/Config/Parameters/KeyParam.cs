namespace QProject;

/// <summary>A key for an external service.</summary>
[RecordLayout(HasComments = true)]
public sealed class KeyParam
{
    [Unique] public byte paramId;
    public string name, key;
}
