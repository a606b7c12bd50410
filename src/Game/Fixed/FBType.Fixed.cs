namespace QProject;

public static partial class FBType
{
    /// <summary>Time fields count seconds from here (1 January 2014, 02:00 UTC) instead of from 1970.</summary>
    public const int FBTYPE_SHIFT_TIME = 1388541600;
}
