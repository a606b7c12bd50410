using Morvane.Engine;

namespace QProject;

/// <summary>
/// Loads a scene in numbered steps, one per frame, so that the loading screen keeps moving. Loaders define the work for
/// some of the numbers; the others do nothing.
/// </summary>
public abstract class Loading(LoadingManager manager)
{
    public const int numberLoadingSteps = 100;

    protected readonly LoadingManager manager = manager;

    /// <summary>
    /// The work for the numbers from 1 to 99, with captions for developers. Numbers that are not listed do nothing.
    /// </summary>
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
