namespace QProject;

/// <summary>A way from one state to another.</summary>
[RecordLayout(HasComments = true)]
public sealed class TransitionDataRecord
{
    [Unique] public int id;

    /// <summary>-1 leaves any state.</summary>
    public int sourceStateID;
    public int destStateID;

    /// <summary>
    /// What the variables must hold, such as <c>&lt;int&gt;&lt;CurrentStatus&gt;&lt;==&gt;&lt;4&gt;</c>; several are separated by commas.
    /// </summary>
    public string condition;

    /// <summary>CrossFade, Blend or Play.</summary>
    public string playMode;

    /// <summary>Seconds.</summary>
    public float fadeLength;
}
