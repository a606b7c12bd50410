using Morvane.Engine;

namespace QProject;

// The screens of a battle: those that open with it, interrupt it and end it.
public sealed partial class GuiManager
{
    public CutSceneUIController? cutsceneUIController;
    public ReviveUIController? reviveUIController;
    public UIResultControl? uiResultControl;

    /// <summary>Opens the screens that every battle begins with. Later ones are drawn on top.</summary>
    public void ShowBattleScreens()
    {
        ShowIfPresent(mainUIController);
        ShowIfPresent(cutsceneUIController);
        ShowIfPresent(playerBehitController);
        ShowIfPresent(shotPopupController);
        ShowIfPresent(comboController);
        ShowIfPresent(giftController);
        ShowIfPresent(radaController);
    }

    /// <summary>Loads the windows that can interrupt or end a battle before it begins.</summary>
    public void PreloadBattleWindows()
    {
        pauseGameUIController.OrNull()?.Preload();
        reviveUIController.OrNull()?.Preload();
        uiResultControl.OrNull()?.Preload();
    }

    /// <summary>Loads the options window in the background while the player looks at the map.</summary>
    public void PreloadMapWindows()
    {
        if (optionControllerController.OrNull() is { } options)
            _ = new BackgroundWork(options.Preload);
    }

    void ShowIfPresent(GuiController? controller)
    {
        if (controller != null)
            Show(controller);
    }
}
