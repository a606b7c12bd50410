using Morvane.Engine;

namespace QProject;

/// <summary>
/// How fast game time runs. Whoever holds the game says so and lets go again, whoever slows it says by how much, and the speed is
/// worked out from all of them: nobody else sets <see cref="Clock.Scale"/>.
/// </summary>
public sealed partial class QSystem
{
    /// <summary>What each of them makes of the usual speed; 0 holds the game.</summary>
    readonly Dictionary<object, float> speeds = [];

    /// <summary>The player has turned to another window: nothing that ends meanwhile, such as loading, lets the game go on.</summary>
    bool isInBackground;

    /// <summary>The scale of game time to come back to when nobody holds the game any more: the slowest counts.</summary>
    public float curTimeScale
    {
        get
        {
            float slowest = 1;
            foreach (float speed in speeds.Values)
                if (speed > 0 && speed < slowest)
                    slowest = speed;
            return slowest;
        }
    }

    /// <param name="holder">Who does; the phase, unless somebody is named.</param>
    public void PauseGame(object? holder = null)
    {
        if (gameCurState != GameState.GAME_STATE_NONE)
            SlowGame(holder ?? this, 0);
    }

    /// <summary>Others may still hold it. The in-game menu keeps its battle until the phase changes.</summary>
    public void ResumeGame(object? holder = null)
    {
        if (gameCurState != GameState.GAME_STATE_NONE && (holder != null || gameCurState != GameState.GAME_STATE_IGM))
            SlowGame(holder ?? this, 1);
    }

    /// <param name="speed">1 lets go.</param>
    public void SlowGame(object who, float speed)
    {
        if (speed < 1)
            speeds[who] = speed;
        else
            speeds.Remove(who);
        SetSpeed();
    }

    /// <summary>Whatever was shown slowly goes on as usual.</summary>
    public void EndSlowMotion()
    {
        foreach (object who in speeds.Where(static entry => entry.Value > 0).Select(static entry => entry.Key).ToArray())
            speeds.Remove(who);
        SetSpeed();
    }

    /// <summary>
    /// A new phase lets go of what belonged to the old one. The in-game menu is a part of its battle: what was shown slowly goes on
    /// after it.
    /// </summary>
    void LetGoOfOldPhase()
    {
        if (gameOldState == GameState.GAME_STATE_IGM && gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
            speeds.Remove(this);
        else if (gameCurState != GameState.GAME_STATE_IGM)
            speeds.Clear();
        SetSpeed();
    }

    void SetSpeed() => Clock.Scale = isInBackground || speeds.ContainsValue(0) ? 0 : curTimeScale;

    /// <summary>The game that starts anew finds its clock running.</summary>
    protected override void OnRemoved() => Clock.Scale = 1;
}
