using System.Globalization;

namespace QProject;

/// <summary>The server lets videos pay several times as much, from some counts on: "300,600;3".</summary>
public sealed class AdsRule
{
    const int Most = 10;

    public List<int> times = [];
    public int COEFFICIENT = 1;

    /// <summary>A text of another form changes nothing.</summary>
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
