using Morvane.Engine;

namespace QProject;

/// <summary>The fire button, which fires as long as it is held.</summary>
public sealed class FireBtnEvent : Component
{
    /// <summary>The battle screen.</summary>
    public SceneObject? target;

    [Message]
    void OnPress(bool pressed) => target.OrNull()?.Send("OnFireBtnPressEvent", pressed);
}
