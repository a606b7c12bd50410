namespace QProject;

/// <summary>A named key of an outside service.</summary>
[RecordLayout(HasComments = true)]
public sealed class KeyParam
{
    [Unique] public byte paramId;
    public string name, key;
}
