namespace QProject;

public sealed partial class DNAPackageReward
{
    public DNAPackageType packageType = pType;
    public string itemType = itType;
}
