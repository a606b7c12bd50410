namespace QProject;

public sealed partial class GiftRouteManager
{
    /// <summary>Start time of the next gift on a route, and its speed.</summary>
    sealed class RouteInfo(ConfigGiftRouteRecord config)
    {
        /// <summary>The first gift starts at once.</summary>
        float timeSpawn, currentTimeSpawn;

        public float Speed { get; private set; } = Randomize(config.speed, config.alphaSpeed);

        /// <summary>Advances the time. Returns whether a gift is due.</summary>
        public bool IsDue(float seconds)
        {
            currentTimeSpawn += seconds;
            return currentTimeSpawn >= timeSpawn;
        }

        public void UpdateSpawn()
        {
            currentTimeSpawn = 0;
            Speed = Randomize(config.speed, config.alphaSpeed);
            timeSpawn = Randomize(config.timeSpawn, config.alphaTimeSpawn);
        }

        static float Randomize(float value, float spread) => value + QSystem.random.Range(-spread, spread);
    }
}
