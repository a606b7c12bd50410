using System.Globalization;

namespace Morvane.Engine;

/// <summary>All sounds with their lengths, from Sound/index.tsv. The game needs these even without a sound device.</summary>
sealed class SoundIndex
{
    readonly Dictionary<string, Sound> sounds = [];

    public SoundIndex()
    {
        if (Resources.Text("Sound/index") is not { } text)
            return;
        var rows = new Dictionary<string, (bool Loops, List<Sound.Take> Takes)>();
        string[] lines = text.Split('\n');
        for (int line = 1; line < lines.Length; line++)
            if (lines[line].Split('\t') is [var path, _, _, var loop, var length, ..])
                Add(rows, path, loop == "1", length, line + 1);
        foreach (var (path, (loops, takes)) in rows)
            sounds[path] = new Sound(path, loops, takes);
    }

    static void Add(Dictionary<string, (bool, List<Sound.Take> Takes)> rows, string path, bool loops, string length, int line)
    {
        if (!float.TryParse(length, CultureInfo.InvariantCulture, out float seconds) || seconds <= 0)
        {
            Log.Error($"content/Sound/index.tsv:{line}: {path} needs its length in seconds, not \"{length}\"");
            return;
        }
        // "Shot~2" is the second take of the sound "Shot".
        int suffixStart = path.LastIndexOf('~');
        string name = suffixStart < 0 ? path : path[..suffixStart];
        if (!rows.TryGetValue(name, out var known))
            rows[name] = known = (loops, []);
        known.Takes.Add(new Sound.Take(path, seconds));
    }

    public Sound? Find(string path) => sounds.GetValueOrDefault(path);
}
