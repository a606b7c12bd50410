using System.Globalization;

namespace QProject;

/// <summary>
/// A server rule for the rewards of videos. With "300,600;3" a reward is tripled if the last video was long enough ago: at
/// least 300 or at least 600 seconds, chosen at random.
/// </summary>
public sealed class AdsRule
{
    const int MaxFactor = 10;

    public List<int> times = [];
    public int COEFFICIENT = 1;

    /// <summary>Ignores a text in another format.</summary>
    public AdsRule(string? rules)
    {
        if (rules?.Split(';') is not [var thresholds, var coefficient, ..] || !TryParse(coefficient, out int factor) || factor is < 1 or > MaxFactor)
            return;
        foreach (string threshold in thresholds.Split(','))
            if (TryParse(threshold, out int time))
                times.Add(time);
        COEFFICIENT = factor;
    }

    static bool TryParse(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
