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

    /// <summary>What is done at which number from 1 to 99, and what developers read meanwhile. Numbers that do not stand here are free.</summary>
    protected abstract (int Number, string? Caption, Action? Work)[] Steps { get; }

    (int Number, string? Caption, Action? Work)[]? steps;

    /// <summary>The last step that ran.</summary>
    public int currentStep { get; private set; }

    public virtual void Update(int step)
    {
        currentStep = step;
        foreach (var (number, caption, work) in steps ??= Steps)
            if (number == step)
            {
                if (caption != null)
                    Caption = caption;
                work?.Invoke();
            }
    }

    protected string Caption
    {
        set => manager.SetCaption(value);
    }

    protected static void LoadScene(SceneID scene) => Scenes.Load((int)scene);
}
