namespace QProject;

/// <summary>What a pack gives, sorted by kind.</summary>
public sealed class PromoPack
{
    public List<int> listGunID = [];

    /// <summary>Skins by the names of their guns' pictures.</summary>
    public Dictionary<string, List<int>> listSkin = [];

    /// <summary>The same for skins that come without their gun.</summary>
    public Dictionary<string, List<int>> listSkinOnly = [];
    public int goldAmount, cashAmount, grenadeAmount, aidKidAmount;
    public List<PromoBoost> listBoost = [];
    public List<string> listGloves = [];

    /// <summary>How many pieces for a gun's skins.</summary>
    public Dictionary<string, int> dicGunPieces = [];
}
