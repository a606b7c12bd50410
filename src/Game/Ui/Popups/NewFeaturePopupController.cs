namespace QProject;

/// <summary>Opens the announcement of a new mode, which closes itself.</summary>
public sealed class NewFeaturePopupController : GuiController<NewFeaturePopup>
{
    public override void Show(params object[] args) => Screen?.Show((NewFeaturePopup.NewFeature)args[0]);
}
