namespace QProject;

public sealed partial class GiftRouteManager
{
    /// <summary>Start time of the next gift on a route, and its speed.</summary>
    sealed class RouteInfo(ConfigGiftRouteRecord terms)
    {
        /// <summary>The first gift starts at once.</summary>
        float timeSpawn, currentTimeSpawn;

        public float Speed { get; private set; } = Around(terms.speed, terms.alphaSpeed);

        /// <summary>Advances the time. Returns whether a gift is due.</summary>
        public bool IsDue(float seconds)
        {
            currentTimeSpawn += seconds;
            return currentTimeSpawn >= timeSpawn;
        }

        public void UpdateSpawn()
        {
            currentTimeSpawn = 0;
            Speed = Around(terms.speed, terms.alphaSpeed);
            timeSpawn = Around(terms.timeSpawn, terms.alphaTimeSpawn);
        }

        static float Around(float value, float spread) => value + QSystem.random.Range(-spread, spread);
    }
}
