namespace QProject;

public static partial class QDefine
{
    /// <summary>The last wave of the endless mode that pays something of its own.</summary>
    public const int NUM_OF_ENDLESS_WAVE = 45;
}
