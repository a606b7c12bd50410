using Morvane.Engine;

namespace QProject;

/// <summary>The sources of one sound. There are at most five, so a sixth sound cuts off the oldest.</summary>
sealed class SourcePool(SceneObject parent)
{
    const int MaxSources = 5;

    /// <summary>The sound of the flame thrower. Its shots follow so quickly that they share one source.</summary>
    const string Flames = "Guns_FlameThrower_Shoot_0001";

    readonly List<SoundPlayer> sources = [];
    int next;

    public static bool IsFlames(string path) => path.Contains(Flames);

    public SoundPlayer GetNext()
    {
        if (next >= MaxSources)
            next = 0;
        if (sources.Count <= next)
        {
            sources.Add(parent.AddComponent<SoundPlayer>());
            next = sources.Count;
            return sources[^1];
        }
        return IsFlames(parent.Name) ? sources[0] : sources[next++];
    }

    /// <summary>Removes a source from the pool, so that only its new owner can stop it.</summary>
    public void Detach(SoundPlayer source) => sources.Remove(source);
}
