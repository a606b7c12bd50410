using Morvane.Engine;

namespace QProject;

/// <summary>
/// Reads on other threads what will soon be asked for, and then is in memory. Whoever is faster than this waits for the piece
/// that is being read, as without it.
/// </summary>
public static class ReadAhead
{
    const string Windows = "Prefab/UI/GuiManager/_UICamera";

    /// <summary>Reads what the start menu needs while the window opens.</summary>
    public static void StartMenu()
    {
        if (!MayBegin)
            return;
        // One after the other: more threads would only hold up the graphics driver, which takes much memory just then.
        _ = new Background(static () =>
        {
            Resources.Template($"Scenes/{SceneID.Map}");
            Atlas.With("");
            Resources.Template($"Scenes/{SceneID.Splash}");
        });
    }

    /// <summary>
    /// Reads what the map needs while the player looks at logos and the start menu. Before that it would only keep the menu
    /// waiting.
    /// </summary>
    public static void Map()
    {
        if (!MayBegin)
            return;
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

    /// <summary>In a run of fixed frames nobody waits, and it must go the same way each time.</summary>
    static bool MayBegin => !Clock.IsFixed;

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
