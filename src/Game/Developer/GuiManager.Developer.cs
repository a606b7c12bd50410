namespace QProject;

/// <summary>The developers' panels in a battle.</summary>
public sealed partial class GuiManager
{
    public GuiPlayerSettingController uiPlayerSettingController;
    public GuiMovingSettingController uiMovingSettingController;
    public GuiSpawnZombieController guiSpawnZombieController;
    public UIShowHideModelControl uiShowHideModelControl;
    public UIReplayControl uiReplayControl;
}
