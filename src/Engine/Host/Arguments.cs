using System.Globalization;
using System.Numerics;

namespace Morvane.Engine;

/// <summary>A command line of "--name value" pairs and "--switches". Arguments that no code reads are errors.</summary>
public sealed class Arguments(IEnumerable<string> given)
{
    readonly List<string> left = [.. given];

    public bool TakeSwitch(string name) => left.RemoveAll(word => word == "--" + name) > 0;

    /// <summary>Returns the last value if there are several, so that words added to a command override earlier ones.</summary>
    public string? TakeText(string name)
    {
        string? value = null;
        for (int index; (index = left.IndexOf("--" + name)) >= 0; left.RemoveRange(index, 2))
        {
            if (index + 1 >= left.Count || left[index + 1].StartsWith("--", StringComparison.Ordinal))
                throw new ArgumentException($"--{name} needs a value");
            value = left[index + 1];
        }
        return value;
    }

    public T? TakeNumber<T>(string name) where T : struct, INumber<T> =>
        TakeText(name) is not { } text ? null
        : T.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : throw new ArgumentException($"--{name} requires a number, not \"{text}\"");

    /// <summary>A number that must not be negative, such as a number of frames.</summary>
    public T? TakeAmount<T>(string name) where T : struct, INumber<T> =>
        TakeNumber<T>(name) is not { } amount ? null
        : amount >= T.Zero ? amount
        : throw new ArgumentException($"--{name} requires a number of at least 0, not \"{amount}\"");

    public T? TakeChoice<T>(string name) where T : struct, Enum =>
        TakeText(name) is not { } text ? null
        : Enum.GetNames<T>().FirstOrDefault(choice => choice.Equals(text, StringComparison.OrdinalIgnoreCase)) is { } known ? Enum.Parse<T>(known)
        : throw new ArgumentException($"--{name} requires one of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}, not \"{text}\"");

    /// <summary>Width and height, written as "1280x720".</summary>
    public (int Width, int Height)? TakeSize(string name)
    {
        if (TakeText(name) is not { } text)
            return null;
        return text.Split('x') is [var width, var height] && int.TryParse(width, out int w) && int.TryParse(height, out int h) && w > 0 && h > 0
            ? (w, h)
            : throw new ArgumentException($"--{name} requires a size such as 1280x720, not \"{text}\"");
    }

    /// <summary>A date such as "2026-03-05", which starts at noon, or with a time as in "2026-03-05T23:50".</summary>
    public DateTime? TakeDate(string name) =>
        TakeText(name) is not { } text ? null
        : DateTime.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day.AddHours(12)
        : DateTime.TryParseExact(text, "yyyy-MM-ddTHH:mm", CultureInfo.InvariantCulture, DateTimeStyles.None, out var moment) ? moment
        : throw new ArgumentException($"--{name} requires a date such as 2026-03-05, not \"{text}\"");

    /// <summary>Returns the first remaining argument, or null if it is an option.</summary>
    public string? TakePositional()
    {
        if (left.Count == 0 || left[0].StartsWith("--", StringComparison.Ordinal))
            return null;
        string word = left[0];
        left.RemoveAt(0);
        return word;
    }

    /// <summary>Call this after all arguments have been read.</summary>
    public void ThrowIfUnused()
    {
        if (left.Count > 0)
            throw new ArgumentException($"Unknown argument {left[0]}");
    }
}
