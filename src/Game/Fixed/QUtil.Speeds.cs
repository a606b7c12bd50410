namespace QProject;

public static partial class QUtil
{
    /// <summary>Returns a random speed class. Harder battles have more fast zombies.</summary>
    public static float GetMovingTimeZombie(int difficulty)
    {
        var (fast, normal) = difficulty switch
        {
            1 => (VelocityParam.RATE_EASY_FAST, VelocityParam.RATE_EASY_NORMAL),
            2 or 3 => (VelocityParam.RATE_NORMAL_FAST, VelocityParam.RATE_NORMAL_NORMAL),
            _ => (0, 0),
        };
        float drawn = (float)QSystem.random.NextDouble();
        return drawn <= fast ? VelocityParam.FAST : drawn <= fast + normal ? VelocityParam.NORMAL : VelocityParam.SLOW;
    }
}
