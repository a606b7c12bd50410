using Morvane.Engine;

namespace QProject;

/// <summary>
/// Reads resources on other threads before they are needed. If one is requested while it is being read, the
/// caller waits for it, as it would without this.
/// </summary>
public static class ReadAhead
{
    const string WindowFolder = "Prefab/UI/GuiManager/_UICamera";

    /// <summary>Reads what the start menu needs while the window opens.</summary>
    public static void StartMenu()
    {
        if (!IsEnabled)
            return;
        // One after another, because more threads would slow down the graphics driver,
        // which allocates much memory at that time.
        _ = new BackgroundWork(static () =>
        {
            Resources.Template($"Scenes/{SceneID.Map}");
            Atlas.FindContaining("");
            Resources.Template($"Scenes/{SceneID.Splash}");
        });
    }

    /// <summary>
    /// Reads what the map needs while the player looks at logos and the start menu. If it
    /// started earlier, it would only delay the menu.
    /// </summary>
    public static void Map()
    {
        if (!IsEnabled)
            return;
        _ = new BackgroundWork(static () => new AnimationLoader().LoadAllAnimation());
        _ = new BackgroundWork(ReadWindows);
        _ = new BackgroundWork(ReadEffects);
        _ = new BackgroundWork(static () =>
        {
            var models = new ZombiePartModelData();
            models.InitHomeless();
            models.InitMachinist();
            models.InitPoliceman();
        });
    }

    /// <summary>False for runs with a fixed frame length, because no player is waiting and they must be deterministic.</summary>
    static bool IsEnabled => !Clock.IsFixed;

    static void ReadWindows()
    {
        foreach (string file in Directory.EnumerateFiles(Path.Combine(Resources.Folder, WindowFolder), "*.yaml"))
            Resources.Template($"{WindowFolder}/{Path.GetFileNameWithoutExtension(file)}");
    }

    static void ReadEffects()
    {
        // Uses its own copy of the table. Those of the game are created at the first access, on the main thread.
        ConfigEff? effects = null;
        ConfigLoader.LoadDataConfigWithoutTryCatch(ref effects, "Config/Effect/ConfigEff");
        foreach (var effect in effects!.GetAllConfig())
            if (effect.type == "eff" && Resources.FindFile(effect.path, ".yaml") != null)
                Resources.Template(effect.path);
    }
}
