namespace Morvane.Engine;

public enum Align
{
    /// <summary>Follows the widget's pivot: left, right or centred.</summary>
    ByPivot,
    Left,
    Center,
    Right,
}
