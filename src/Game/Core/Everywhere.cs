global using static QProject.Everywhere;

namespace QProject;

/// <summary>Short names for the central objects of the game, available in all of its files.</summary>
public static class Everywhere
{
    /// <summary>
    /// The central object of the game. It does not exist while the game starts and ends,
    /// where <c>Game.OrNull()</c> has to be used.
    /// </summary>
    public static QSystem Game => QSystem.instance;

    /// <summary>The record: the player's save data.</summary>
    public static UserData Record => QSystem.instance.userData;

    /// <summary>The data tables.</summary>
    public static ConfigManager Tables => ConfigManager.instance;

    /// <summary>The settings from the server, or the defaults without one, and the server's time.</summary>
    public static ServerConfigManager Server => ServerConfigManager.instance;

    /// <summary>The screens of the map, and the windows over all screens.</summary>
    public static GuiManager Screens => GuiManager.instance;

    /// <summary>The current battle.</summary>
    public static Gameplay Battle => Gameplay.instance;

    /// <summary>The battle screen with crosshair and buttons; null outside of battles.</summary>
    public static MainUIEvent? BattleScreen => GuiManager.FindBattleScreen();

    /// <summary>The live events and their rules.</summary>
    public static LazyEventController LiveEvents => QSystem.instance.lazyEventController!;
}
