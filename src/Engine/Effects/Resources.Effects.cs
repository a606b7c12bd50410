namespace Morvane.Engine;

public static partial class Resources
{
    static readonly PerRun<EffectReader> effectReader = new(() => new EffectReader());
    static readonly ResourceCache<EffectData> effects = new((path, _) => effectReader.Value.Read(path), ".yaml");

    /// <summary>
    /// Returns the content of the effect file at a path such as "Effects/EF_Blood_Pool". If it is missing or
    /// damaged, returns a visible placeholder instead.
    /// </summary>
    public static EffectData Effect(string path) => effects.Get(path) ?? EffectData.Missing(path);

    /// <summary>Reloads the effects that use a changed file. All effects share the files of emitters and pictures.</summary>
    static void RefreshEffects(string path)
    {
        bool isShared = path is "Effects/emitters" or "Effects/pictures";
        if (isShared)
            effectReader.Value = new EffectReader();
        effects.Clear();                            // others may extend this one
        foreach (var effect in SceneObject.FindAll<Effect>(includeInactive: true))
            if (isShared || effect.DependsOn(path))
            {
                (string effectPath, effect.Path) = (effect.Path, "");
                effect.Path = effectPath;
            }
    }
}
