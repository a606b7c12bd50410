namespace Morvane.Engine;

/// <summary>Draws more simply where the machine cannot hold 60 pictures a second. A quality that somebody chose stays.</summary>
sealed class QualityWatch
{
    /// <summary>Passing trouble, such as another program that starts, is no reason.</summary>
    const int SlowTimesInRow = 3;

    /// <summary>A picture that comes a tenth late has missed its turn now and then, not always.</summary>
    const double Tolerance = 1.1;

    int slowTimes;

    /// <param name="milliseconds">How long a picture took, in the middle of the last hundred.</param>
    /// <param name="rate">Pictures a second that the monitor shows.</param>
    public void Judge(double milliseconds, int rate)
    {
        double wanted = 1000.0 / (rate > 0 ? Math.Min(rate, 60) : 60);
        slowTimes = milliseconds > wanted * Tolerance ? slowTimes + 1 : 0;
        if (slowTimes < SlowTimesInRow || !Graphics.StepDown())
            return;
        slowTimes = 0;
        Log.Info($"Frames take {milliseconds:F0} ms instead of {wanted:F0}: the graphics quality is now {Graphics.Quality}");
    }
}
