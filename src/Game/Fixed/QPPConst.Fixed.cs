namespace QProject;

public static partial class QPPConst
{
    public const int playTimeToShow = 4, extraGold = 200, missionShowPromoPack = 3;
}
