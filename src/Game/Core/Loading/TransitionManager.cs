using Morvane.Engine;

namespace QProject;

/// <summary>
/// Covers the screen while scenes change: fades out, runs an action behind the dark screen, and fades in. It can also show a
/// series of pictures at the start, and a story to click through.
/// </summary>
public sealed partial class TransitionManager : Component
{
    /// <summary>Ratio of width to height below which a screen counts as 4:3.</summary>
    const float NarrowScreen = 1.5802469f;

    static readonly PerRun<TransitionManager?> current = new(() => null);

    public bool SplashScreenOnLoad = true;
    public bool ClearSlpashOnEnd = true;
    public bool StoryAfterSplash = true;

    /// <summary>Whether the story continues by itself, like the pictures at the start.</summary>
    public bool TimedStory;
    public float SplashScreenFadingTime = 1.5f;
    public float SplashScreenWaitingTime = 3;
    public bool CanSkipSplashWaiting = true;

    /// <summary>The scene to load when the screen is dark; empty for none.</summary>
    public string NextScene = "";
    public SceneObject? GameLogo;

    /// <summary>Drawn over everything; its alpha is how much of the screen is covered.</summary>
    public PictureWidget? fadingTexture;

    [Runtime] public bool isScaleScreen34;

    bool fadeOutScene, fadeInScene;
    TransitionActionDelegate? actionDelegate;

    public static TransitionManager? instance => current.Value.OrNull();

    public static bool IsScreen34() => Host.Current is { } host && host.ScreenSize.X / host.ScreenSize.Y < NarrowScreen;

    protected override void OnCreated()
    {
        if (instance != null)
        {
            Destroy();
            return;
        }
        current.Value = this;
        isScaleScreen34 = IsScreen34();
    }

    protected override void OnFirstFrame()
    {
        if (SplashScreenOnLoad && SplashScreenContents.Count > 0)
            DoSplashScreens();
        else if (NextScene.Length > 0)
            LoadScene(NextScene, fadeOutFirst: false);
    }

    public void DoAction(TransitionActionDelegate action, bool fadeOutFirst)
    {
        actionDelegate = action;
        LoadScene("", fadeOutFirst);
    }

    public void LoadScene(string sceneToLoad, bool fadeOutFirst)
    {
        NextScene = sceneToLoad;
        if (fadeOutFirst)
        {
            fadeOutScene = true;
            return;
        }
        if (sceneToLoad.Length > 0)
            Scenes.Load(sceneToLoad);
        fadeInScene = actionDelegate == null;
        actionDelegate?.Begin();
    }
}
