using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The controller of the revive dialog.</summary>
public sealed class ReviveUIController : GuiController<ReviveUI>
{
    static readonly Vector3 place = new(0, 0, -0.2436011f);

    public ReviveUI? reviveUI => Screen;

    public override SceneObject? Init()
    {
        var dialog = base.Init();
        if (dialog != null)
            dialog.Transform.LocalPosition = place;
        return dialog;
    }

    public override void Show(params object[] args)
    {
        reviveUI.OrNull()?.Show();
        base.Show(args);
    }

    public override void Hide(params object[] args)
    {
        base.Hide(args);
        reviveUI.OrNull()?.Hide();
    }
}
