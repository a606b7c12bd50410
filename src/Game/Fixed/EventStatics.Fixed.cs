namespace QProject;

public static partial class EventStatics
{
    /// <summary>Returns the products that the live event sells; null if there are none.</summary>
    public static string[]? GetListStringOfIAPInfos() => iapInfos.Count > 0 ? [.. iapInfos.Select(static product => product.iap!)] : null;
}
