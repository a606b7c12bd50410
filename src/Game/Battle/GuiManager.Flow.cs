using Morvane.Engine;

namespace QProject;

/// <summary>The screens that open, interrupt and end a battle.</summary>
public sealed partial class GuiManager
{
    public CutSceneUIController? cutsceneUIController;
    public ReviveUIController? reviveUIController;
    public UIResultControl? uiResultControl;

    /// <summary>Every battle begins with these, below each other in this order.</summary>
    public void ShowBattleScreens()
    {
        ShowIfThere(mainUIController);
        ShowIfThere(cutsceneUIController);
        ShowIfThere(playerBehitController);
        ShowIfThere(shotPopupController);
        ShowIfThere(comboController);
        ShowIfThere(giftController);
        ShowIfThere(radaController);
    }

    /// <summary>Reads what may interrupt or end a battle before it begins.</summary>
    public void ReadBattleWindows()
    {
        pauseGameUIController.OrNull()?.ReadAhead();
        reviveUIController.OrNull()?.ReadAhead();
        uiResultControl.OrNull()?.ReadAhead();
    }

    /// <summary>Reads the options, which open over the map, while the player looks at it.</summary>
    public void ReadMapWindows()
    {
        if (optionControllerController.OrNull() is { } options)
            _ = new Background(options.ReadAhead);
    }

    void ShowIfThere(GuiController? controller)
    {
        if (controller != null)
            Show(controller);
    }
}
