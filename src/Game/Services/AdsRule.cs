using System.Globalization;

namespace QProject;

/// <summary>
/// A server rule for the rewards of videos. "300,600;3" means factor 3 if the last video was at least
/// 300 or 600 seconds ago, one of which is drawn.
/// </summary>
public sealed class AdsRule
{
    const int Most = 10;

    public List<int> times = [];
    public int COEFFICIENT = 1;

    /// <summary>Ignores a text in another format.</summary>
    public AdsRule(string? rules)
    {
        if (rules?.Split(';') is not [var thresholds, var coefficient, ..] || !TryRead(coefficient, out int factor) || factor is < 1 or > Most)
            return;
        foreach (string threshold in thresholds.Split(','))
            if (TryRead(threshold, out int time))
                times.Add(time);
        COEFFICIENT = factor;
    }

    static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
