using Morvane.Engine;

namespace QProject;

/// <summary>Shows the logos of publisher and developer, then opens the start menu.</summary>
public sealed class LogoController : Component
{
    public enum MyStep { ShowPublisher = 0, ShowDeveloper = 1, Done = 2 }

    /// <summary>The objects that show the logos. A logo without one is skipped.</summary>
    public SceneObject? publisher, developer;

    /// <summary>Shown to new players between the two logos, except on weak machines.</summary>
    public SceneObject? intro;

    /// <summary>Seconds that each logo stays.</summary>
    public float timeShowPerLogo = 1.6f;

    /// <summary>Seconds from the program's start until the logos and the external services start.</summary>
    public float delayTimeInitRunner;

    [Runtime] public bool isInit;
    [Runtime] public MyStep currentStep;

    float start_time;

    protected override void OnFirstFrame()
    {
        TransitionManager.instance?.GameLogo.OrNull()?.SetActive(false);
        Game.goSuperMenu.OrNull()?.SetActive(false);
        start_time = Clock.RealTime;
    }

    protected override void OnFrame()
    {
        if (!isInit)
        {
            if (Clock.RealTime <= delayTimeInitRunner)
                return;
            isInit = true;
            start_time = Clock.RealTime;
            Game.init_sdks();
            SoundManager.instance.PlayTitle();
        }
        Game.playing_video = intro.OrNull() is { ActiveSelf: true };
        if (Game.playing_video)
        {
            start_time = Clock.RealTime;
            return;
        }
        bool isOver = Clock.RealTime - start_time >= timeShowPerLogo;
        switch (currentStep)
        {
            case MyStep.ShowPublisher:
                Show(publisher, isOver, MyStep.ShowDeveloper);
                if (currentStep == MyStep.ShowDeveloper && ShouldShowIntro)
                    intro.OrNull()?.SetActive(true);
                break;
            case MyStep.ShowDeveloper:
                Show(developer, isOver, MyStep.Done);
                break;
            case MyStep.Done:
                OpenStartMenu();
                break;
        }
    }

    static bool ShouldShowIntro => Game.IsNewRegisterUser
        && DeviceInfo.instance.performanceLevel != DeviceInfo.PerformanceLevel.Low && SceneObject.FindFirst<GameDriver>() == null;

    void Show(SceneObject? logo, bool isOver, MyStep next)
    {
        if (logo != null && !logo.ActiveSelf)
            logo.SetActive(true);
        if (logo != null && !isOver)
            return;
        logo.OrNull()?.SetActive(false);
        start_time = Clock.RealTime;
        currentStep = next;
    }

    void OpenStartMenu()
    {
        Game.goSuperMenu.OrNull()?.SetActive(true);
        TransitionManager.instance?.GameLogo.OrNull()?.SetActive(true);
        Game.LangClick(null);
        Game.isGameLogoShowing = false;
        SceneObject.SetActive(false);
    }
}
