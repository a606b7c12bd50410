using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Morvane.Engine;

/// <summary>
/// Keeps entries on the disk so that a whole file is found after a crash at any moment. A save is written beside the file and
/// swapped in; the one before it stays. Each begins with its number and a checksum of the rest.
/// </summary>
/// <param name="path">Of the newest file; the others are named after it.</param>
sealed class PreferencesFile(string path)
{
    const string Mark = "Morvane preferences 1";

    sealed record Copy(string Path, long Number, Dictionary<string, object>? Values)
    {
        public bool IsWhole => Values != null;
    }

    readonly string writing = path + ".new", previous = path + ".previous", damaged = path + ".damaged";
    long number;
    bool isNewestWhole;

    public (Dictionary<string, object>, PreferencesState) Load()
    {
        var copies = new[] { path, writing, previous }.Where(File.Exists).Select(Read).ToArray();
        isNewestWhole = copies.Any(copy => copy.Path == path && copy.IsWhole);
        if (copies.Where(copy => copy.IsWhole).MaxBy(copy => copy.Number) is not { } best)
        {
            // A save that was cut off before there was any other is a first start, too.
            if (copies.All(copy => copy.Path == writing))
                return ([], PreferencesState.FirstStart);
            Log.Error($"{path} is damaged, and there is no earlier copy that could be read");
            return ([], PreferencesState.Failed);
        }
        number = best.Number;
        if (best.Path == writing)
            SwapIn();                               // the last run ended between writing and this
        if (best.Path == previous && copies.Any(copy => copy.Path == path))
        {
            Log.Error($"{path} is damaged: the copy before it was taken");
            return (best.Values!, PreferencesState.LoadedPrevious);
        }
        return (best.Values!, PreferencesState.Loaded);
    }

    /// <summary>The entries of the save before the newest, which is put aside at the next one; null when there is none.</summary>
    public Dictionary<string, object>? LoadPrevious()
    {
        var values = File.Exists(previous) ? Read(previous).Values : null;
        isNewestWhole &= values == null;
        return values;
    }

    public bool Save(Dictionary<string, object> values)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = File.Create(writing))
            {
                file.Write(Encode(number + 1, values));
                file.Flush(flushToDisk: true);
            }
            SwapIn();
            number++;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be written: {error.Message}");
            return false;
        }
    }

    void SwapIn()
    {
        // A damaged file must not push out the good one before it, and may still help whoever looks for what was lost.
        if (File.Exists(path))
            File.Move(path, isNewestWhole ? previous : damaged, overwrite: true);
        File.Move(writing, path, overwrite: true);
        isNewestWhole = true;
    }

    static byte[] Encode(long number, Dictionary<string, object> values)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in values)
        {
            (string kind, string written) = value switch
            {
                int whole => ("int", whole.ToString(CultureInfo.InvariantCulture)),
                float real => ("float", real.ToString(CultureInfo.InvariantCulture)),
                _ => ("text", Escape((string)value)),
            };
            text.Append(kind).Append('\t').Append(Escape(key)).Append('\t').Append(written).Append('\n');
        }
        byte[] body = Encoding.UTF8.GetBytes(text.ToString());
        return [.. Encoding.UTF8.GetBytes($"{Mark}\t{number}\t{Convert.ToHexString(SHA256.HashData(body))}\n"), .. body];
    }

    static Copy Read(string file)
    {
        try
        {
            byte[] all = File.ReadAllBytes(file);
            int end = Array.IndexOf(all, (byte)'\n');
            if (end > 0 && Encoding.UTF8.GetString(all, 0, end).Split('\t') is [Mark, var number, var sum]
                && sum == Convert.ToHexString(SHA256.HashData(all.AsSpan(end + 1))))
                return new Copy(file, long.Parse(number, CultureInfo.InvariantCulture), Decode(Encoding.UTF8.GetString(all, end + 1, all.Length - end - 1)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            Log.Warning($"{file}: {error.Message}");
        }
        return new Copy(file, -1, null);
    }

    static Dictionary<string, object> Decode(string text)
    {
        var values = new Dictionary<string, object>();
        foreach (string line in text.Split('\n'))
            if (line.Split('\t') is [var kind, var key, var value])
                values[Unescape(key)] = kind switch
                {
                    "int" => int.Parse(value, CultureInfo.InvariantCulture),
                    "float" => float.Parse(value, CultureInfo.InvariantCulture),
                    _ => Unescape(value),
                };
        return values;
    }

    static string Escape(string text) => text.AsSpan().ContainsAny("\\\t\n")
        ? text.Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n")
        : text;

    static string Unescape(string text)
    {
        if (!text.Contains('\\'))
            return text;
        var plain = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length; i++)
            plain.Append(text[i] != '\\' ? text[i] : text[++i] switch { 't' => '\t', 'n' => '\n', var other => other });
        return plain.ToString();
    }
}
