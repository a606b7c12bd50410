using Morvane.Engine;

namespace QProject;

// The speed of game time. Any object can request a pause or slow motion, and withdraws the request later. The speed is
// computed from all requests, so no other code may set Clock.Scale.
public sealed partial class QSystem
{
    /// <summary>The speed factor that each object requests; 0 pauses the game.</summary>
    readonly Dictionary<object, float> requestedSpeeds = [];

    /// <summary>
    /// Whether the player is in another window. The game stays paused then, even if something
    /// ends that would resume it, such as loading.
    /// </summary>
    bool isInBackground;

    /// <summary>The time scale without pauses: the slowest request counts.</summary>
    public float curTimeScale
    {
        get
        {
            float slowest = 1;
            foreach (float speed in requestedSpeeds.Values)
                if (speed > 0 && speed < slowest)
                    slowest = speed;
            return slowest;
        }
    }

    /// <summary>Pauses the game until <see cref="ResumeGame"/> is called with the same requester.</summary>
    /// <param name="requester">The object that requests the pause; null for the current phase.</param>
    public void PauseGame(object? requester = null)
    {
        if (gameCurState != GameState.GAME_STATE_NONE)
            SlowGame(requester ?? this, speed: 0);
    }

    /// <summary>
    /// Withdraws a pause. Other objects may still pause the game. The in-game menu
    /// pauses its battle until the phase changes.
    /// </summary>
    public void ResumeGame(object? requester = null)
    {
        if (gameCurState != GameState.GAME_STATE_NONE && (requester != null || gameCurState != GameState.GAME_STATE_IGM))
            SlowGame(requester ?? this, speed: 1);
    }

    /// <summary>Requests slow motion, or a pause if the speed is 0. The slowest request counts.</summary>
    /// <param name="speed">Factor on the usual speed; 1 withdraws the request.</param>
    public void SlowGame(object requester, float speed)
    {
        if (speed < 1)
            requestedSpeeds[requester] = speed;
        else
            requestedSpeeds.Remove(requester);
        UpdateTimeScale();
    }

    /// <summary>Ends all slow motion, but no pauses.</summary>
    public void EndSlowMotion()
    {
        foreach (object requester in requestedSpeeds.Where(static entry => entry.Value > 0).Select(static entry => entry.Key).ToArray())
            requestedSpeeds.Remove(requester);
        UpdateTimeScale();
    }

    /// <summary>
    /// Withdraws the requests of the old phase. The in-game menu is a part of its battle, so slow motion continues after it.
    /// </summary>
    void ClearSpeedsOfOldPhase()
    {
        if (gameOldState == GameState.GAME_STATE_IGM && gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
            requestedSpeeds.Remove(this);
        else if (gameCurState != GameState.GAME_STATE_IGM)
            requestedSpeeds.Clear();
        UpdateTimeScale();
    }

    void UpdateTimeScale() => Clock.Scale = isInBackground || requestedSpeeds.ContainsValue(0) ? 0 : curTimeScale;

    /// <summary>Restores the usual speed for a game that is restarted.</summary>
    protected override void OnRemoved() => Clock.Scale = 1;
}
