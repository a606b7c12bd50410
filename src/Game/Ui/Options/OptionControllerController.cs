using Morvane.Engine;

namespace QProject;

/// <summary>The options, as the registry knows them.</summary>
public sealed class OptionControllerController : GuiController
{
    OptionController? optionController;

    public override SceneObject? Init()
    {
        var made = base.Init();
        optionController = made?.GetComponent<OptionController>();
        return made;
    }

    public override void Show(params object[] args) => optionController?.ShowMe();

    public override void Hide(params object[] args) => optionController.OrNull()?.HideMe();
}
