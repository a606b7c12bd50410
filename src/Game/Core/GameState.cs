namespace QProject;

/// <summary>The phase the game is in.</summary>
public enum GameState
{
    GAME_STATE_NONE = 0,
    GAME_STATE_SPLASH = 1,
    GAME_STATE_CHECK_REQUIREMENT = 2,
    /// <summary>The start screen is up.</summary>
    GAME_STATE_CHECK_SAVEGAME = 3,
    GAME_STATE_LOADING_MAP = 4,
    GAME_STATE_MAP = 5,
    GAME_STATE_LOADING_SENCE = 6,
    /// <summary>A battle scene is loaded straight from start-up.</summary>
    GAME_STATE_FASTLOGIN = 7,
    /// <summary>A battle runs.</summary>
    GAME_STATE_ACTION_PHRASE = 8,
    /// <summary>The battle is paused in the in-game menu.</summary>
    GAME_STATE_IGM = 9,
    GAME_STATE_DOWNLOAD_CDN = 10,
}
