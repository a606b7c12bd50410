using Morvane.Engine;

namespace QProject;

/// <summary>Buttons of the panel that only developers see.</summary>
public sealed partial class MainUIEvent
{
    const int EnoughForRage = 100000;

    public SceneObject? cheatPanel;

    void ClickForDevelopers(SceneObject button)
    {
        switch (button.Name)
        {
            case "BtnCameraAnim": Game.cameraAnim = !Game.cameraAnim; break;
            case "BtnOffBullet": tatBullet = !tatBullet; break;
            case "BtnCheatPow": FillMeter(); break;
            case "BtnCheatWin" or "RightBtn": RightBtnOnClick(); break;
            case "LeftBtn": LeftBtnOnClick(); break;
            case "UpBtn": UpBtnOnClick(); break;
            case "DownBtn": Player?.StepBack(); break;
        }
    }

    void FillMeter()
    {
        if (Player is not { } player || powBar == null)
            return;
        (player.powed, player.dameTake) = (false, EnoughForRage);
        powBar!.SceneObject.SetActive(true);
        powBar.Transform.LocalScale = mirrored;
    }

    public void RightBtnOnClick()
    {
        Game.IsWin = true;
        if (GuiManager.instance.uiResultControl.OrNull() is { } result)
            GuiManager.instance.Show(result);
        Player?.StepRight();
    }

    public void LeftBtnOnClick()
    {
        Game.IsWin = false;
        if (GuiManager.instance.reviveUIController.OrNull() is { } revive)
            GuiManager.instance.Show(revive);
        Player?.StepLeft();
    }

    public void UpBtnOnClick()
    {
        Game.ClearData();
        Player?.StepFoward();
    }
}
