namespace QProject;

public sealed partial class ARScoreUI
{
    public static ARScoreUI? Instance => instance;
}
