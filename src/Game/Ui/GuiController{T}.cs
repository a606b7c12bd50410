using Morvane.Engine;

namespace QProject;

/// <summary>A screen whose root carries the component that runs it. Most screens need no more of their own than this.</summary>
public abstract class GuiController<T> : GuiController where T : Component
{
    /// <summary>Null until the screen is first shown, and after its widgets have gone.</summary>
    protected T? Screen { get; set; }

    public override SceneObject? Init()
    {
        var made = base.Init();
        Screen = made?.GetComponent<T>();
        return made;
    }
}
