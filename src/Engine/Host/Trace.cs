using System.Globalization;

namespace Morvane.Engine;

/// <summary>Writes the events of a run, one per line, for people and scripts that follow it.</summary>
public static class Trace
{
    public static bool IsOn => Host.Current is { Options.Trace: true };

    /// <summary>
    /// Writes an event with its time and details, such as "12.34 battle-end won=true kills=20". The details are formatted
    /// only if tracing is on.
    /// </summary>
    public static void Event(string name, FormattableString? details = null)
    {
        if (IsOn)
            Console.Out.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{Clock.RealTime:F2} {name} {details?.ToString(CultureInfo.InvariantCulture)}").TrimEnd());
    }
}
