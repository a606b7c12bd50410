using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Morvane.Engine;

/// <summary>
/// Stores entries on the disk so that a complete file is found after a crash at any moment. A save is written to a separate
/// file, which then replaces the current one; the previous one is kept. Each file starts with a checksum of the rest.
/// </summary>
/// <param name="path">Path of the newest file. The names of the others are derived from it.</param>
sealed class PreferencesFile(string path, SaveDisk disk)
{
    const string Header = "Morvane preferences 1";

    readonly string temporary = path + ".new", previous = path + ".previous", damaged = path + ".damaged";

    /// <summary>Whether the current file is intact and will be kept as the previous one; null until it is checked.</summary>
    bool? isNewestIntact;

    /// <summary>Whether a complete save still has to replace the current file.</summary>
    bool isReplacePending;

    /// <summary>Whether the last save failed. The next one then waits less long for a locked file.</summary>
    bool hasLastSaveFailed;

    public (Dictionary<string, object>, PreferencesState) Load()
    {
        // The newest first: an intact file with the temporary name was written after the current one.
        string[] files = [.. new[] { temporary, path, previous }.Where(disk.Has)];
        foreach (string file in files)
        {
            Dictionary<string, object>? values;
            try
            {
                values = Read(file);
            }
            catch (Exception error) when (SaveDisk.IsFileLocked(error))
            {
                Log.Error($"{file} is locked by another program: {error.Message}");
                return ([], PreferencesState.Busy);
            }
            if (values != null)
                return (values, SelectFile(file, files));
        }
        // If the very first save was interrupted, this is still a first start.
        if (files.All(file => file == temporary))
            return ([], PreferencesState.FirstStart);
        Log.Error($"{path} is damaged, and there is no earlier save that can be read");
        return ([], PreferencesState.Failed);
    }

    PreferencesState SelectFile(string file, string[] files)
    {
        isReplacePending = file == temporary;                // the last run ended after writing, but before replacing
        isNewestIntact = isReplacePending ? null : file == path;
        if (file != previous || !files.Contains(path))
            return PreferencesState.Loaded;
        Log.Error($"{path} is damaged: the save before it was loaded");
        return PreferencesState.LoadedPrevious;
    }

    /// <summary>
    /// Returns the entries of the previous save, or null if there is none. The next save then renames the newest file as
    /// damaged instead of replacing the previous one.
    /// </summary>
    public Dictionary<string, object>? LoadPrevious()
    {
        try
        {
            var values = disk.Has(previous) ? Read(previous) : null;
            if (values != null)
                isNewestIntact = false;
            return values;
        }
        catch (Exception error) when (SaveDisk.IsFileLocked(error))
        {
            Log.Error($"{previous} is locked by another program: {error.Message}");
            return null;
        }
    }

    /// <summary>Completes a save that the last run could not complete. If that fails, the next save tries again.</summary>
    public void Finish()
    {
        try
        {
            if (isReplacePending)
                ReplaceCurrentFile();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{temporary} could not be renamed, which the next save will try again: {error.Message}");
        }
    }

    public bool Save(Dictionary<string, object> values)
    {
        byte[] save = Encode(values);
        bool isWritten = false;
        try
        {
            SaveDisk.RetryWhileLocked(() =>
            {
                // The waiting save is newer than the current file, and must not be lost if this save is interrupted.
                if (isReplacePending)
                    ReplaceCurrentFile();
                if (isWritten)
                    return true;
                disk.Write(temporary, save);
                isReplacePending = isWritten = true;
                ReplaceCurrentFile();
                return true;
            }, hasLastSaveFailed);
            hasLastSaveFailed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be written: {error.Message}");
            hasLastSaveFailed = true;
        }
        return !hasLastSaveFailed;
    }

    void ReplaceCurrentFile()
    {
        // A damaged file must not replace the intact previous one. It is kept, because lost data may be recovered from it.
        if (disk.Has(path))
            disk.Move(path, (isNewestIntact ??= Read(path) != null) ? previous : damaged);
        disk.Move(temporary, path);
        isNewestIntact = true;
        isReplacePending = false;
    }

    static byte[] Encode(Dictionary<string, object> values)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in values)
        {
            (string kind, string written) = value switch
            {
                int integer => ("int", integer.ToString(CultureInfo.InvariantCulture)),
                float number => ("float", number.ToString(CultureInfo.InvariantCulture)),
                _ => ("text", Escape((string)value)),
            };
            text.Append(kind).Append('\t').Append(Escape(key)).Append('\t').Append(written).Append('\n');
        }
        byte[] body = Encoding.UTF8.GetBytes(text.ToString());
        return [.. Encoding.UTF8.GetBytes($"{Header}\t{Convert.ToHexString(SHA256.HashData(body))}\n"), .. body];
    }

    /// <summary>Returns null if the file is damaged.</summary>
    Dictionary<string, object>? Read(string file)
    {
        try
        {
            byte[] all = SaveDisk.RetryWhileLocked(() => disk.Read(file));
            int end = Array.IndexOf(all, (byte)'\n');
            // Saves of earlier versions of the game have a number before the checksum.
            if (end > 0 && Encoding.UTF8.GetString(all, 0, end).Split('\t') is [Header, .., var checksum]
                && checksum == Convert.ToHexString(SHA256.HashData(all.AsSpan(end + 1))))
                return Decode(Encoding.UTF8.GetString(all, end + 1, all.Length - end - 1));
        }
        catch (Exception error) when (error is IOException or FormatException or OverflowException && !SaveDisk.IsFileLocked(error))
        {
            Log.Warning($"{file}: {error.Message}");
        }
        return null;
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
