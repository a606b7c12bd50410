namespace Morvane.Engine;

public static partial class Resources
{
    static readonly PerRun<SoundIndex> sounds = new(() => new SoundIndex());

    /// <summary>Returns the sound at this path, such as "Sound/Gift/Get_0001", with all its takes.</summary>
    public static Sound? Sound(string path)
    {
        var sound = sounds.Value.Find(ResolveAlias(path));
        if (sound == null)
            Log.ErrorOnce($"There is no sound {path}");
        return sound;
    }
}
