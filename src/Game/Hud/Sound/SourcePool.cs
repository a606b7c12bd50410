using Morvane.Engine;

namespace QProject;

/// <summary>The sources of one sound. A sixth that is wanted while five play cuts off the oldest.</summary>
sealed class SourcePool(SceneObject holder)
{
    const int Most = 5;

    /// <summary>The flame thrower's sound: its shots follow so quickly that they are one.</summary>
    const string Flames = "Guns_FlameThrower_Shoot_0001";

    readonly List<SoundPlayer> sources = [];
    int next;

    public static bool IsFlames(string path) => path.Contains(Flames);

    public SoundPlayer Take()
    {
        if (next >= Most)
            next = 0;
        if (sources.Count <= next)
        {
            sources.Add(holder.AddComponent<SoundPlayer>());
            next = sources.Count;
            return sources[^1];
        }
        return IsFlames(holder.Name) ? sources[0] : sources[next++];
    }

    /// <summary>Leaves a source to whoever has it, to be stopped by them alone.</summary>
    public void GiveAway(SoundPlayer source) => sources.Remove(source);
}
