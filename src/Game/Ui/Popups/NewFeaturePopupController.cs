using Morvane.Engine;

namespace QProject;

/// <summary>The card of a new mode, as the registry knows it. It hides itself.</summary>
public sealed class NewFeaturePopupController : GuiController
{
    NewFeaturePopup? popup;

    public override SceneObject? Init()
    {
        var made = base.Init();
        popup = made?.GetComponent<NewFeaturePopup>();
        return made;
    }

    public override void Show(params object[] args) => popup?.Show((NewFeaturePopup.NewFeature)args[0]);
}
