namespace QProject;

/// <summary>Results of loading from the cloud or saving to it. The game only distinguishes success and failure.</summary>
public static partial class SaveLoadResultCode
{
    public const int SUCCESS = 1;
    public const int FAILED = -3;
}
