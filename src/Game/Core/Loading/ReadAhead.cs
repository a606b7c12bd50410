using Morvane.Engine;

namespace QProject;

/// <summary>
/// Reads what the way to the map will ask for while the player looks at logos and the start menu: the loading steps then find
/// it in memory. Whoever is faster than this waits for the piece that is being read, as without it.
/// </summary>
static class ReadAhead
{
    const string Windows = "Prefab/UI/GuiManager/_UICamera";

    public static void Begin()
    {
        if (Clock.IsFixed)
            return;                                 // nobody waits, and such a run must go the same way each time
        _ = new Background(static () => new AnimationLoader().LoadAllAnimation());
        _ = new Background(ReadWindows);
        _ = new Background(ReadEffects);
        _ = new Background(static () =>
        {
            var models = new ZombiePartModelData();
            models.InitHomeless();
            models.InitMachinist();
            models.InitPoliceman();
        });
    }

    static void ReadWindows()
    {
        foreach (string file in Directory.EnumerateFiles(Path.Combine(Resources.Folder, Windows), "*.yaml"))
            Resources.Template($"{Windows}/{Path.GetFileNameWithoutExtension(file)}");
    }

    static void ReadEffects()
    {
        // A table of its own: the game's are made by the first who asks, on the thread of the frames.
        ConfigEff? effects = null;
        ConfigLoader.LoadDataConfigWithoutTryCatch(ref effects, "Config/Effect/ConfigEff");
        foreach (var effect in effects!.GetAllConfig())
            if (effect.type == "eff" && Resources.FindFile(effect.path, ".yaml") != null)
                Resources.Template(effect.path);
    }
}
