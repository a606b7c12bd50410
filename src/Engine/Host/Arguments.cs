using System.Globalization;
using System.Numerics;

namespace Morvane.Engine;

/// <summary>A command line of "--name value" pairs and "--switches". Arguments that no code reads are errors.</summary>
public sealed class Arguments(IEnumerable<string> arguments)
{
    readonly List<string> remaining = [.. arguments];

    public bool ReadSwitch(string name) => remaining.RemoveAll(word => word == "--" + name) > 0;

    /// <summary>Returns the last value if there are several, so that words added to a command override earlier ones.</summary>
    public string? ReadText(string name)
    {
        string? value = null;
        for (int index; (index = remaining.IndexOf("--" + name)) >= 0; remaining.RemoveRange(index, 2))
        {
            if (index + 1 >= remaining.Count || remaining[index + 1].StartsWith("--", StringComparison.Ordinal))
                throw new ArgumentException($"--{name} needs a value");
            value = remaining[index + 1];
        }
        return value;
    }

    public T? ReadNumber<T>(string name) where T : struct, INumber<T> =>
        ReadText(name) is not { } text ? null
        : T.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : throw new ArgumentException($"--{name} requires a number, not \"{text}\"");

    /// <summary>A number that must not be negative, such as a number of frames.</summary>
    public T? ReadAmount<T>(string name) where T : struct, INumber<T> =>
        ReadNumber<T>(name) is not { } amount ? null
        : amount >= T.Zero ? amount
        : throw new ArgumentException($"--{name} requires a number of at least 0, not \"{amount}\"");

    public T? ReadChoice<T>(string name) where T : struct, Enum =>
        ReadText(name) is not { } text ? null
        : Enum.GetNames<T>().FirstOrDefault(choice => choice.Equals(text, StringComparison.OrdinalIgnoreCase)) is { } member ? Enum.Parse<T>(member)
        : throw new ArgumentException($"--{name} requires one of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}, not \"{text}\"");

    /// <summary>Width and height, written as "1280x720".</summary>
    public (int Width, int Height)? ReadSize(string name)
    {
        if (ReadText(name) is not { } text)
            return null;
        return text.Split('x') is [var width, var height] && int.TryParse(width, out int w) && int.TryParse(height, out int h) && w > 0 && h > 0
            ? (w, h)
            : throw new ArgumentException($"--{name} requires a size such as 1280x720, not \"{text}\"");
    }

    /// <summary>A date such as "2026-03-05", which starts at noon, or with a time as in "2026-03-05T23:50".</summary>
    public DateTime? ReadDate(string name) =>
        ReadText(name) is not { } text ? null
        : DateTime.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day.AddHours(12)
        : DateTime.TryParseExact(text, "yyyy-MM-ddTHH:mm", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time
        : throw new ArgumentException($"--{name} requires a date such as 2026-03-05, not \"{text}\"");

    /// <summary>Returns the first remaining argument, or null if it is an option.</summary>
    public string? ReadPositional()
    {
        if (remaining.Count == 0 || remaining[0].StartsWith("--", StringComparison.Ordinal))
            return null;
        string word = remaining[0];
        remaining.RemoveAt(0);
        return word;
    }

    /// <summary>Call this after all arguments have been read.</summary>
    public void ThrowIfUnused()
    {
        if (remaining.Count > 0)
            throw new ArgumentException($"Unknown argument {remaining[0]}");
    }
}
