using Morvane.Engine;

namespace QProject;

/// <summary>
/// The way into a scene, cut into numbered steps: one a frame, so that the loading screen keeps moving. Loaders do their
/// work at the numbers they know; all others pass empty.
/// </summary>
public abstract class Loading(LoadingManager manager)
{
    public const int numberLoadingSteps = 100;

    protected readonly LoadingManager manager = manager;

    /// <summary>The last step that ran.</summary>
    public int currentStep { get; private set; }

    public virtual void Update(int step) => currentStep = step;

    protected string Caption
    {
        set => manager.SetCaption(value);
    }

    protected static void LoadScene(SceneID scene) => Scenes.Load((int)scene);
}
