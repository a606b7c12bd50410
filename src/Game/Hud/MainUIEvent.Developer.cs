using Morvane.Engine;

namespace QProject;

// Buttons of the panel that only developers see.
public sealed partial class MainUIEvent
{
    const int EnoughForRage = 100000;
    const string EndlessBoost = "BtnEndlessRewardBoostCheat";

    public SceneObject? cheatPanel;

    SceneObject? particles;

    void HandleDeveloperClick(SceneObject button)
    {
        switch (button.Name)
        {
            case "BtnCameraAnim": Game.cameraAnim = !Game.cameraAnim; break;
            case "BtnOffBullet": tatBullet = !tatBullet; break;
            case "BtnCheatPow": FillRageMeter(); break;
            case "BtnCheatWin" or "RightBtn": RightBtnOnClick(); break;
            case "LeftBtn": LeftBtnOnClick(); break;
            case "UpBtn": UpBtnOnClick(); break;
            case "DownBtn": Player?.StepBack(); break;
            case "BtnLight": SwitchGunLight(button); break;
            case "BtnMinus": Battle.RemoveZombie(); break;
            case "BtnEndlessNextWave": Battle.CheatEndCurrentWaveEndless(); break;
            case "BtnEndlessNextReward": Battle.CheatNextRewardEndless(); break;
            case "BtnPlayerSetting": OpenPanel(Screens.uiPlayerSettingController); break;
            case "BtnMovingSetting": OpenPanel(Screens.uiMovingSettingController); break;
            case "BtnSpawnZombie": OpenPanel(Screens.guiSpawnZombieController); break;
            case "BtnShowHideSetting": OpenPanel(Screens.uiShowHideModelControl); break;
            case "BtnReplay": OpenPanel(Screens.uiReplayControl); break;
            case EndlessBoost: Battle.CheatEndlessBoostRewardRating(); break;
        }
    }

    /// <summary>Opens a panel that changes the battle, which is paused meanwhile.</summary>
    static void OpenPanel(GuiController panel)
    {
        Screens.Hide(Screens.mainUIController!);
        Game.SwitchState(GameState.GAME_STATE_IGM);
        Screens.Show(panel);
    }

    /// <summary>Switches the light on the hands and the gun, and the particles in the air.</summary>
    void SwitchGunLight(SceneObject button)
    {
        if (Player?.gun.OrNull()?.GetComponentInChildren<PointLight>() is not { } light)
            return;
        light.Enabled = !light.Enabled;
        particles = particles.OrNull() ?? SceneObject.Find("Env_Particles");
        particles.OrNull()?.SetActive(light.Enabled);
        button.GetComponentInChildren<Label>()?.Text = light.Enabled ? "L" : "N";
    }

    public void UpdateCheatBoostRewardEndlessLabel() =>
        cheatPanel.OrNull()?.Transform.Find(EndlessBoost)?.SceneObject.GetComponent<TagButton>()?.Text =
            Game.isUseCheatEndlessBoostRewardRating ? "Boost ON" : "Boost OFF";

    void FillRageMeter()
    {
        if (Player is not { } player || powBar == null)
            return;
        (player.powed, player.dameTake) = (false, EnoughForRage);
        powBar.SceneObject.SetActive(true);
        powBar.Transform.LocalScale = mirrored;
    }

    public void RightBtnOnClick()
    {
        Game.IsWin = true;
        if (Screens.uiResultControl.OrNull() is { } result)
            Screens.Show(result);
        Player?.StepRight();
    }

    public void LeftBtnOnClick()
    {
        Game.IsWin = false;
        if (Screens.reviveUIController.OrNull() is { } revive)
            Screens.Show(revive);
        Player?.StepLeft();
    }

    public void UpBtnOnClick()
    {
        Game.ClearData();
        Player?.StepFoward();
    }
}
