namespace QProject;

/// <summary>A transition from one animation state to another.</summary>
[RecordLayout(HasComments = true)]
public sealed class TransitionDataRecord
{
    [Unique] public int id;

    /// <summary>-1 for a transition from any state.</summary>
    public int sourceStateID;
    public int destStateID;

    /// <summary>
    /// Required values of variables, such as
    /// <c>&lt;int&gt;&lt;CurrentStatus&gt;&lt;==&gt;&lt;4&gt;</c>. Several are separated by commas.
    /// </summary>
    public string condition;

    /// <summary>CrossFade, Blend or Play.</summary>
    public string playMode;

    /// <summary>Duration of the fade in seconds.</summary>
    public float fadeLength;
}
