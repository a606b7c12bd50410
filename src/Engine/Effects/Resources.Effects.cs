namespace Morvane.Engine;

public static partial class Resources
{
    static readonly PerRun<EffectReader> effectReader = new(() => new EffectReader());
    static readonly ResourceCache<EffectData> effects = new((path, _) => effectReader.Value.Read(path), ".yaml");

    /// <summary>
    /// What the effect file at a path says, such as "Effects/EF_Blood_Pool". A missing or damaged one answers a sign that is
    /// seen.
    /// </summary>
    public static EffectData Effect(string path) => effects.Get(path) ?? EffectData.Missing(path);

    /// <summary>What emitters and pictures are shared by all, so that a change of theirs concerns every effect.</summary>
    static void RefreshEffects(string path)
    {
        bool isShared = path is "Effects/emitters" or "Effects/pictures";
        if (isShared)
            effectReader.Value = new EffectReader();
        foreach (var effect in SceneObject.FindAll<Effect>(includeInactive: true))
            if (isShared || effect.Path == path)
            {
                effects.Forget(effect.Path);
                (string own, effect.Path) = (effect.Path, "");
                effect.Path = own;
            }
        effects.Forget(path);
    }
}
