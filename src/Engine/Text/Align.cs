namespace Morvane.Engine;

public enum Align
{
    /// <summary>To the side on which the widget's pivot lies.</summary>
    ByPivot,
    Left,
    Center,
    Right,
}
