namespace QProject;

/// <summary>Build settings for one store.</summary>
public sealed class ConfigStore
{
    public string bundleIdentifier;
    public string bundleVersion;
    public string bundleVersionCode;
    public string buildName;
    public string buildVersion;
    public uint deviceFilter;
    public bool isDebug;
    public string timeStamp;
    public bool isGoldSpin;
    public bool isRateInStore;
    public string linkRateInStore;
    public string idFanpapeFacebook;
    public bool isTapjoy;
    public int defaultLanguage;
    public bool isChoiseLanguage;
    public int splitBuild;
    public int isLowRes;
}
