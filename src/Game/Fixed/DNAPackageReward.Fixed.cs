namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class DNAPackageReward
{
    public DNAPackageType packageType = pType;
    public string itemType = itType;
}
