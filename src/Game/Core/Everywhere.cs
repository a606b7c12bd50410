global using static QProject.Everywhere;

namespace QProject;

/// <summary>What all rooms of the house ask for, under short names that every file of the game knows.</summary>
public static class Everywhere
{
    /// <summary>The game itself. While it opens and closes there is none: <c>Game.OrNull()</c>.</summary>
    public static QSystem Game => QSystem.instance;

    /// <summary>All that the player has.</summary>
    public static UserData Record => QSystem.instance.userData;

    /// <summary>The figures.</summary>
    public static ConfigManager Tables => ConfigManager.instance;

    /// <summary>What the server has said, or what holds without one; and its time.</summary>
    public static ServerConfigManager Server => ServerConfigManager.instance;

    /// <summary>The screens of the map and the windows over all of them.</summary>
    public static GuiManager Screens => GuiManager.instance;

    /// <summary>The battle that is fought.</summary>
    public static Gameplay Battle => Gameplay.instance;

    /// <summary>The sights and buttons of a battle, while one is fought.</summary>
    public static MainUIEvent? BattleScreen => GuiManager.FindBattleScreen();

    /// <summary>The live events and their rules.</summary>
    public static LazyEventController LiveEvents => QSystem.instance.lazyEventController!;
}
