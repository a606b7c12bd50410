namespace QProject;

/// <summary>A named number.</summary>
[RecordLayout(HasComments = true)]
public sealed class Param
{
    [Unique] public int paramId;
    public string name;
    public float value;
}
