using Morvane.Engine;

namespace QProject;

public sealed partial class TransitionManager
{
    /// <summary>How far a picture fades out before the next one is shown.</summary>
    const float PictureFadesTo = 0.5f;

    /// <summary>Pictures that are shown one after another: at the start, and as a story that waits for the player.</summary>
    public List<SceneObject> SplashScreenContents = [], ClickThroughStory = [];

    enum Pictures { None, Splash, Story }
    enum PictureStep { FadingIn, Waiting, FadingOut }

    Pictures presenting;
    PictureStep pictureStep;
    int ssIndex;
    float waitCounter;

    /// <summary>How much of the screen is covered, 0 to 1.</summary>
    internal float Cover
    {
        get => fadingTexture.OrNull()?.Color.A ?? 0;
        private set
        {
            if (fadingTexture != null)
                fadingTexture.Color = fadingTexture.Color with { A = value };
        }
    }

    float FadeStep => Clock.RealDelta / (2 * SplashScreenFadingTime);

    protected override void OnFrame()
    {
        if (presenting != Pictures.None)
            ShowPictures();
        else if (fadeOutScene)
            FadeOut();
        else if (actionDelegate != null)
            WatchAction(actionDelegate);
        else if (fadeInScene)
            FadeIn();
        if (DetectPauseRequest)
            WatchPause();
    }

    void FadeOut()
    {
        Cover = Math.Min(1, Cover + FadeStep);
        if (Cover < 1)
            return;
        fadeOutScene = false;
        LoadScene(NextScene, false);
    }

    void WatchAction(TransitionActionDelegate action)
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
        Cover = Math.Max(0, Cover - FadeStep);
        fadeInScene = Cover > 0;
    }

    public void DoSplashScreens() => Present(Pictures.Splash, SplashScreenContents);

    /// <summary>Shows the story, then loads this scene.</summary>
    public void ShowStory(string ThenLoadThisScene)
    {
        if (ClickThroughStory.Count == 0)
            return;
        NextScene = ThenLoadThisScene;
        Present(Pictures.Story, ClickThroughStory);
    }

    void Present(Pictures row, List<SceneObject> pictures)
    {
        if (pictures.Count == 0)
            return;
        presenting = row;
        ssIndex = 0;
        pictures[0].SetActive(true);
        pictureStep = PictureStep.FadingIn;
    }

    void ShowPictures()
    {
        var pictures = presenting == Pictures.Splash ? SplashScreenContents : ClickThroughStory;
        switch (pictureStep)
        {
            case PictureStep.FadingIn:
                Cover = Math.Max(0, Cover - FadeStep);
                if (Cover == 0)
                    (pictureStep, waitCounter) = (PictureStep.Waiting, 0);
                break;
            case PictureStep.Waiting:
                waitCounter += Clock.RealDelta;
                if (HasWaited())
                    pictureStep = PictureStep.FadingOut;
                break;
            case PictureStep.FadingOut:
                Cover = Math.Min(PictureFadesTo, Cover + FadeStep);
                if (Cover == PictureFadesTo)
                    NextPicture(pictures);
                break;
        }
    }

    bool HasWaited()
    {
        bool touched = Input.WasPressed(PointerButton.Left) || Input.AnyKeyPressed;
        bool isTimed = presenting == Pictures.Splash || TimedStory;
        return isTimed
            ? waitCounter >= SplashScreenWaitingTime || (CanSkipSplashWaiting && touched)
            : touched;
    }

    void NextPicture(List<SceneObject> pictures)
    {
        pictures[ssIndex].SetActive(false);
        if (++ssIndex < pictures.Count)
        {
            pictures[ssIndex].SetActive(true);
            pictureStep = PictureStep.FadingIn;
            return;
        }
        bool goesOnWithStory = presenting == Pictures.Splash && StoryAfterSplash && ClickThroughStory.Count > 0;
        if (presenting == Pictures.Splash && ClearSlpashOnEnd)
            SplashScreenContents.Clear();
        presenting = Pictures.None;
        if (goesOnWithStory)
            ShowStory(NextScene);
        else
            LoadScene(NextScene, false);
    }
}
