using Morvane.Engine;

namespace QProject;

public sealed partial class TransitionManager
{
    /// <summary>Value of <see cref="CoverAlpha"/> at which a picture is replaced by the next one.</summary>
    const float CoverAlphaBetweenSlides = 0.5f;

    /// <summary>Pictures that are shown one after another: at the start, and as a story that waits for the player.</summary>
    public List<SceneObject> SplashScreenContents = [], ClickThroughStory = [];

    enum Slideshow { None, Splash, Story }
    enum SlideStep { FadingIn, Waiting, FadingOut }

    Slideshow slideshow;
    SlideStep slideStep;

    /// <summary>Index of the current picture.</summary>
    int ssIndex;

    /// <summary>Seconds of real time for which the current picture has been fully visible.</summary>
    float waitCounter;

    /// <summary>How much of the screen is covered, 0 to 1.</summary>
    internal float CoverAlpha
    {
        get => fadingTexture.OrNull()?.Color.A ?? 0;
        private set
        {
            if (fadingTexture != null)
                fadingTexture.Color = fadingTexture.Color with { A = value };
        }
    }

    /// <summary>
    /// Change of <see cref="CoverAlpha"/> in this frame. Between two pictures each fade covers half of the range and takes
    /// <see cref="SplashScreenFadingTime"/>. When scenes change, each covers the whole range and takes twice as long.
    /// </summary>
    float FadeStep => Clock.RealDelta / (2 * SplashScreenFadingTime);

    protected override void OnFrame()
    {
        if (slideshow != Slideshow.None)
            UpdateSlideshow();
        else if (fadeOutScene)
            FadeOut();
        else if (actionDelegate != null)
            EndFinishedAction(actionDelegate);
        else if (fadeInScene)
            FadeIn();
        if (DetectPauseRequest)
            UpdatePause();
    }

    void FadeOut()
    {
        CoverAlpha = Math.Min(1, CoverAlpha + FadeStep);
        if (CoverAlpha < 1)
            return;
        fadeOutScene = false;
        LoadScene(NextScene, fadeOutFirst: false);
    }

    void EndFinishedAction(TransitionActionDelegate action)
    {
        if (!action.IsFinished())
            return;
        // Reset first, because the end of the action may already request the next change.
        actionDelegate = null;
        fadeInScene = true;
        action.End();
    }

    void FadeIn()
    {
        CoverAlpha = Math.Max(0, CoverAlpha - FadeStep);
        fadeInScene = CoverAlpha > 0;
    }

    public void DoSplashScreens() => StartSlideshow(Slideshow.Splash, SplashScreenContents);

    /// <summary>Shows the story, then loads this scene.</summary>
    public void ShowStory(string ThenLoadThisScene)
    {
        if (ClickThroughStory.Count == 0)
            return;
        NextScene = ThenLoadThisScene;
        StartSlideshow(Slideshow.Story, ClickThroughStory);
    }

    void StartSlideshow(Slideshow next, List<SceneObject> slides)
    {
        if (slides.Count == 0)
            return;
        slideshow = next;
        ssIndex = 0;
        slides[0].SetActive(true);
        slideStep = SlideStep.FadingIn;
    }

    void UpdateSlideshow()
    {
        var slides = slideshow == Slideshow.Splash ? SplashScreenContents : ClickThroughStory;
        switch (slideStep)
        {
            case SlideStep.FadingIn:
                CoverAlpha = Math.Max(0, CoverAlpha - FadeStep);
                if (CoverAlpha == 0)
                    (slideStep, waitCounter) = (SlideStep.Waiting, 0);
                break;
            case SlideStep.Waiting:
                waitCounter += Clock.RealDelta;
                if (IsWaitOver())
                    slideStep = SlideStep.FadingOut;
                break;
            case SlideStep.FadingOut:
                CoverAlpha = Math.Min(CoverAlphaBetweenSlides, CoverAlpha + FadeStep);
                if (CoverAlpha == CoverAlphaBetweenSlides)
                    ShowNextSlide(slides);
                break;
        }
    }

    bool IsWaitOver()
    {
        bool touched = Input.WasPressed(PointerButton.Left) || Input.AnyKeyPressed;
        bool isTimed = slideshow == Slideshow.Splash || TimedStory;
        return isTimed
            ? waitCounter >= SplashScreenWaitingTime || (CanSkipSplashWaiting && touched)
            : touched;
    }

    void ShowNextSlide(List<SceneObject> slides)
    {
        slides[ssIndex].SetActive(false);
        if (++ssIndex < slides.Count)
        {
            slides[ssIndex].SetActive(true);
            slideStep = SlideStep.FadingIn;
            return;
        }
        bool continuesWithStory = slideshow == Slideshow.Splash && StoryAfterSplash && ClickThroughStory.Count > 0;
        if (slideshow == Slideshow.Splash && ClearSlpashOnEnd)
            SplashScreenContents.Clear();
        slideshow = Slideshow.None;
        if (continuesWithStory)
            ShowStory(NextScene);
        else
            LoadScene(NextScene, fadeOutFirst: false);
    }
}
