using Morvane.Engine;

namespace QProject;

/// <summary>Manages the body models of all kinds, and shows them without the parts that they have lost.</summary>
public sealed class ZombieModelData : Singleton<ZombieModelData>
{
    /// <summary>Makes bosses stand out from a distance.</summary>
    const float BossBacklight = 1.7f;

    /// <summary>
    /// The models of the current battle. They are referenced here to keep them in memory while no zombie shows them.
    /// </summary>
    readonly Dictionary<ZombieModel, List<ModelFile>> loadedModels = [];

    /// <summary>Prefixes of the names of body objects. Later kinds use their name in <see cref="ZombieModel"/>.</summary>
    static readonly string[] PREFIX =
    [
        "", "ZM_Cutoff", "", "", "", "", "Zombie_0006_Mesh", "", "", "Z_Boss", "", "", "", "Z_Dog00_00_Idle", "ZM002_Cutoff",
        "Zombie_0006_Mesh", "ZM003_Cutoff", "Z_M_04_Cutoff", "Z_Bombmer", "Z_Troll", "Z_Toad", "Z_Butcher", "Z_Scientist",
    ];

    static readonly string[] ZOMBIE_QUALITY = ["H", "M", "L"];

    /// <summary>Returns the name of a kind's body object.</summary>
    public static string GetMeshName(ZombieModel kind, ModelLOD lod, ModelStatus status) =>
        $"{((int)kind < PREFIX.Length ? PREFIX[(int)kind] : $"Z_{kind}")}_{(int)status:D4}_{ZOMBIE_QUALITY[(int)lod]}";

    /// <summary>Preloads the body models of a kind, with all variants, before a battle needs them.</summary>
    public void InitZombieModel(ZombieModel kind)
    {
        if (loadedModels.ContainsKey(kind))
            return;
        string[] paths = GetBodyModels(kind);
        _ = new Preload(paths);
        loadedModels[kind] = [.. paths.Select(Resources.Model).OfType<ModelFile>()];
        if (ZombieBase.Of(kind).HasSeverableParts)
            ZombiePartModelData.instance.Init(kind);
    }

    /// <summary>Returns all models that a kind can have.</summary>
    public static string[] GetBodyModels(ZombieModel kind)
    {
        if (ZombiePoolManager.TemplateOf(kind)?.Original is not { } zombie)
            return [];
        var bodies = zombie.GetComponentsInChildren<Figure>(includeInactive: true).Where(figure => figure.Visible).Select(figure => figure.Model);
        var variants = zombie.GetComponentsInChildren<BodyLooks>(includeInactive: true).SelectMany(variants => variants.Models);
        return [.. bodies.Concat(variants).Distinct()];
    }

    /// <summary>Releases the models of a kind that the next battle does not need.</summary>
    public void Unload(ZombieModel kind) => loadedModels.Remove(kind);

    public void ActivateModel(ZombieModel kind, ModelStatus status, ZombieBase? zombie)
    {
        if (zombie == null || zombie.Transform.Find(GetMeshName(kind, ModelLOD.Hi, ModelStatus.Full)) is not { } body
            || body.GetComponent<Figure>() is not { } figure)
            return;
        if (status == ModelStatus.Full)
            zombie.DressBody(figure);
        (figure.DissolveFraction, figure.Outline) = (0, zombie.Highlight);
        figure.Backlight = zombie.IsBoss ? BossBacklight : 1;
        figure.HiddenParts = ZombieMeshPartConfig.GetHiddenParts(status);
        body.SceneObject.SetActive(true);
        zombie.skinnedMesh = [body.SceneObject];
    }
}
