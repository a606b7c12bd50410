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

    void ShowIfThere(GuiController? controller)
    {
        if (controller != null)
            Show(controller);
    }
}
