namespace QProject;

// What the map tells of live events by itself.
public sealed partial class GuiManager
{
    public DialogLoginRewardController dialogLoginRewardController;
    public EventNotyPopupController eventPopupController;

    GuiFeedBackSniper? _feedBackSniper;

    public GuiFeedBackSniper feedBackSniper => Make(ref _feedBackSniper, "Prefab/UI/Account/SniperSurvey");
}
