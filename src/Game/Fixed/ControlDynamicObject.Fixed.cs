namespace QProject;

public sealed partial class ControlDynamicObject
{
    /// <summary>Whether two lengths differ by less than 0.001.</summary>
    public bool CompareFloat(float a, float b) => (int)((a - b) * k) == 0;
}
