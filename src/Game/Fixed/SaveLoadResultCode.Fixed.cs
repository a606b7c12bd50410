namespace QProject;

// Callers outside the game rely on these names.
public static partial class SaveLoadResultCode
{
    public const int EMPTY = -1;
    public const int EXCEPTION = -2;
}
