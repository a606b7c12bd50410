namespace QProject;

public sealed partial class GiftRouteManager
{
    /// <summary>Finds the routes among its children, and reads when gifts start on them.</summary>
    public void Init()
    {
        routes = [.. GetComponentsInChildren<QRoute>()];
        foreach (var route in routes)
            route.CalculateSegments();
        routeInfo.Clear();
        foreach (var (index, terms) in Tables.configGiftRoute?.GetDicRecord() ?? [])
            routeInfo[index] = new RouteInfo(terms);
        foreach (string effect in strEffects)
            EffectPoolManager.instance.InitEff(effect);
        currentState = eState.Nomal;
    }

    /// <summary>Returns the first route for an index out of range; null if there are no routes.</summary>
    public QRoute? GetRoute(int index) => routes.ElementAtOrDefault(index) ?? routes.FirstOrDefault();
}
