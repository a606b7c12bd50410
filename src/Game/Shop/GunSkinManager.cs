namespace QProject;

/// <summary>Names, pictures and bonuses of gun skins.</summary>
public sealed partial class GunSkinManager : SingletonMono<GunSkinManager>
{
    public enum SkinSaleStatus
    {
        Available = 0,
        Comingsoon = 1,
        InEvent = 2,
        NextEvent = 3,
        None = 4,
        WaitingForAvailable = 5,
        NA = 6,
        UserOwned = 7,
    }
}
