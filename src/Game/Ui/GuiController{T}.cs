using Morvane.Engine;

namespace QProject;

/// <summary>
/// A controller for a screen whose root object has the component that runs it. This is enough for most screens.
/// </summary>
public abstract class GuiController<T> : GuiController where T : Component
{
    /// <summary>
    /// The component that runs the screen. Null until the screen is first shown, and after its widgets were destroyed.
    /// </summary>
    protected T? Screen { get; set; }

    public override SceneObject? Init()
    {
        var root = base.Init();
        Screen = root?.GetComponent<T>();
        return root;
    }
}
