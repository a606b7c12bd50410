namespace QProject;

/// <summary>The card of a new mode, as the registry knows it. It hides itself.</summary>
public sealed class NewFeaturePopupController : GuiController<NewFeaturePopup>
{
    public override void Show(params object[] args) => Screen?.Show((NewFeaturePopup.NewFeature)args[0]);
}
