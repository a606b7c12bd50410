namespace QProject;

/// <summary>What comes of loading from the cloud or saving to it. The game itself only tells success from failure.</summary>
public static partial class SaveLoadResultCode
{
    public const int SUCCESS = 1;
    public const int FAILED = -3;
}
