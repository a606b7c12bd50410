using System.Globalization;

namespace Morvane.Engine;

/// <summary>The story of a run, one line an event, for people and scripts that follow it.</summary>
public static class Trace
{
    public static bool IsOn => Host.Current is { Options.Trace: true };

    /// <summary>Writes "12.34 battle-end won=true kills=20"; values are only put together when somebody listens.</summary>
    public static void Event(string name, FormattableString? details = null)
    {
        if (IsOn)
            Console.Out.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{Clock.RealTime:F2} {name} {details?.ToString(CultureInfo.InvariantCulture)}").TrimEnd());
    }
}
