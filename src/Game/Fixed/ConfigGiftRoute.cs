namespace QProject;

public sealed class ConfigGiftRoute : GConfigDataTable<ConfigGiftRouteRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigGiftRouteRecord.index));

    /// <summary>The routes by their number; null without any.</summary>
    public Dictionary<int, ConfigGiftRouteRecord>? GetDicRecord()
    {
        if (isEmpty)
            return null;
        var routes = new Dictionary<int, ConfigGiftRouteRecord>();
        foreach (var route in records)
            routes[route.index] = route;
        return routes;
    }
}
