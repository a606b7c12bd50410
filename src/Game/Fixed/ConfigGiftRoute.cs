namespace QProject;

public sealed class ConfigGiftRoute : GConfigDataTable<ConfigGiftRouteRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigGiftRouteRecord.index));

    /// <summary>Returns the routes by their number; null if there are none.</summary>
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
