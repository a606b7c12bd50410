using Morvane.Engine;

namespace QProject;

// A simple pause, for scenes without their own pause screen: the image gets darker, and time stops.
public sealed partial class TransitionManager
{
    const float PausedCoverAlpha = 0.25f;

    /// <summary>Whether to pause on Escape, and when the game goes into the background.</summary>
    public bool DetectPauseRequest;

    /// <summary>Shows that the game is paused, if there is no <see cref="PauseMenu"/>.</summary>
    public SceneObject? PauseTexture;

    /// <summary>Called in every frame of the pause.</summary>
    public event Action? PauseMenu;

    [Runtime] public bool gamePaused;

    public void SetGamePaused()
    {
        if (PauseMenu == null)
            PauseTexture.OrNull()?.SetActive(true);
        CoverAlpha = PausedCoverAlpha;
        Game.PauseGame(this);
        gamePaused = true;
    }

    void UpdatePause()
    {
        if (!gamePaused)
        {
            if (Input.WasReleased(Key.Escape))
                SetGamePaused();
            return;
        }
        PauseMenu?.Invoke();
        if (!Input.WasReleased(Key.Escape) && !Input.WasReleased(PointerButton.Left))
            return;
        PauseTexture.OrNull()?.SetActive(false);
        CoverAlpha = 0;
        Game.ResumeGame(this);
        gamePaused = false;
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused && DetectPauseRequest)
            SetGamePaused();
    }
}
