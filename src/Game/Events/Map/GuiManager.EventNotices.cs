namespace QProject;

// Windows about live events that the map opens by itself.
public sealed partial class GuiManager
{
    public DialogLoginRewardController dialogLoginRewardController;
    public EventNotyPopupController eventPopupController;

    GuiFeedBackSniper? _feedBackSniper;

    public GuiFeedBackSniper feedBackSniper => GetOrCreate(ref _feedBackSniper, "Prefab/UI/Account/SniperSurvey");
}
