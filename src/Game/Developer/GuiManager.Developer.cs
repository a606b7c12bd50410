namespace QProject;

// The developers' panels in a battle.
public sealed partial class GuiManager
{
    public GuiPlayerSettingController uiPlayerSettingController;
    public GuiMovingSettingController uiMovingSettingController;
    public GuiSpawnZombieController guiSpawnZombieController;
    public UIShowHideModelControl uiShowHideModelControl;
    public UIReplayControl uiReplayControl;
}
