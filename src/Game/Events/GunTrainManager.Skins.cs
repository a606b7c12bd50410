namespace QProject;

public sealed partial class GunTrainManager
{
    /// <summary>The gun that is lent with a skin, and the one that it wore before.</summary>
    public string curguntrial = "";
    public int curskinid;

    /// <summary>The lent skin has been put on: the record shows the player's own again.</summary>
    public void ReStoreUsedSkin()
    {
        var data = SingletonMono<QSystem>.instance.userData;
        if (data.GunTrialSkin >= 1 && data.gunSkinData.TryGetValue(curguntrial, out var skins))
            skins.CurrentIndex = curskinid;
    }
}
