using Morvane.Engine;

namespace QProject;

/// <summary>Opens the game, or the requested part of it. Runs before the first frame.</summary>
public static class GameStart
{
    static readonly PerRun<bool> isForDeveloper = new(() => false);

    /// <summary>Whether this run was started with the developer tools.</summary>
    public static bool IsForDeveloper => isForDeveloper.Value;

    public static void Open(GameOptions options)
    {
        isForDeveloper.Value = options.Developer;
        if (options.Reports is { } reports)
            ReportLog.WriteTo(reports);
        Scenes.Names = [.. Enum.GetNames<SceneID>().Where(name => name != nameof(SceneID.End))];
        if (options.Template is { } template)
        {
            Show(template, options.Language ?? "en");
            return;
        }
        if ((options.Events ?? GameDriver.GetRequiredEvent(options)) is { } events)
            LocalServer.Start(events);
        bool startsBattleImmediately = options.Mission != null || options.Scene != null || options.Mode != null;
        if (startsBattleImmediately)
            ChooseBattle(options);
        if (startsBattleImmediately || options.Auto || options.AutoFight || options.Screen != null || options.Language != null)
        {
            var driver = new SceneObject("Driver") { KeepAcrossScenes = true }.AddComponent<GameDriver>();
            driver.startsBattleImmediately = startsBattleImmediately;
            driver.isAuto = options.Auto;
            driver.fightsForPlayer = options.AutoFight;
            driver.language = options.Language is { } language ? QSystem.GetLangByCode(language) : null;
            driver.mode = options.Mode is { } mode ? ParseMode(mode) : MissionType.Normal;
            if (options.Screen is { } screen && !GameDriver.ScreenNames.Contains(screen, StringComparer.OrdinalIgnoreCase))
                throw new HostException($"There is no screen {screen}. Screens are: {string.Join(", ", GameDriver.ScreenNames)}");
            driver.screen = options.Screen;
        }
        if (Resources.FindFile($"Scenes/{SceneID.Map}", ".yaml") == null)
            throw new HostException("Files of the game are missing. Unpack or install it again: your progress stays.");
        Scenes.Load((int)SceneID.Map);
    }

    // None is -1, which GetNames puts last.
    static MissionType ParseMode(string name) =>
        Enum.TryParse<MissionType>(name, ignoreCase: true, out var mode) && Enum.IsDefined(mode) && mode != MissionType.None
            ? mode
            : throw new HostException($"There is no mode {name}. Modes are: {string.Join(", ", Enum.GetNames<MissionType>().SkipLast(1))}");

    static void ChooseBattle(GameOptions options)
    {
        if (options.Scene is { } name)
            FastPlay.scene = Enum.TryParse<SceneID>(name, ignoreCase: true, out var scene) && scene is > SceneID.Splash and < SceneID.End
                ? scene
                : throw new HostException($"There is no battle scene {name}. Scenes are: {string.Join(", ", Scenes.Names.Skip((int)SceneID.Hospital))}");
        FastPlay.missionID = options.Mission ?? 1;
    }

    /// <summary>
    /// Shows a single template as part of an interface, for developers of screens. Removes the game's own components,
    /// because there is no game for them to work with.
    /// </summary>
    static void Show(string template, string language)
    {
        if (Resources.FindFile(template, ".yaml") == null)
            throw new HostException($"There is no template {template}. The path of a template is relative to content and has no .yaml: Prefab/UI/Samples/Shop");
        var uiLanguage = QSystem.GetLangByCode(language);
        Language.Code = language;
        Language.TextLookup = id => QUtil.FindText(id)?.In(uiLanguage);
        var root = new SceneObject("Interface");
        root.SetActive(false);
        root.AddComponent<UiRoot>();
        Resources.Template(template)?.Create(root.Transform).SetActive(true);
        foreach (var component in root.GetComponentsInChildren<Component>(includeInactive: true))
            if (component.GetType().Assembly == typeof(GameStart).Assembly)
                component.DestroyNow();
        root.SetActive(true);
    }
}
