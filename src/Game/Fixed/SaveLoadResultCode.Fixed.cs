namespace QProject;

public static partial class SaveLoadResultCode
{
    public const int EMPTY = -1;
    public const int EXCEPTION = -2;
}
