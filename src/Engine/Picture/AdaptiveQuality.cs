namespace Morvane.Engine;

/// <summary>Lowers the quality if the machine cannot hold 60 frames per second, unless the player has chosen one.</summary>
sealed class AdaptiveQuality
{
    /// <summary>Slow measurements in a row before it reacts, to ignore short disturbances such as a starting program.</summary>
    const int SlowTimesInRow = 3;

    /// <summary>A frame that takes a tenth too long misses the monitor's refresh only now and then, not always.</summary>
    const double Tolerance = 1.1;

    int slowTimes;

    /// <param name="milliseconds">Median duration of the last hundred frames.</param>
    /// <param name="rate">Refresh rate of the monitor in hertz; 0 if unknown.</param>
    public void AddMeasurement(double milliseconds, int rate)
    {
        double target = 1000.0 / (rate > 0 ? Math.Min(rate, 60) : 60);
        slowTimes = milliseconds > target * Tolerance ? slowTimes + 1 : 0;
        if (slowTimes < SlowTimesInRow || !Graphics.LowerQuality())
            return;
        slowTimes = 0;
        Log.Info($"Frames take {milliseconds:F0} ms instead of {target:F0}: the graphics quality is now {Graphics.Quality}");
    }
}
