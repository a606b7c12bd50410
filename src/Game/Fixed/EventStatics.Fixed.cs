namespace QProject;

public static partial class EventStatics
{
    /// <summary>What the live event sells; null when it sells nothing.</summary>
    public static string[]? GetListStringOfIAPInfos() => iapInfos.Count > 0 ? [.. iapInfos.Select(static product => product.iap!)] : null;
}
