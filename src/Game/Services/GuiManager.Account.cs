namespace QProject;

/// <summary>The screens of the player's account.</summary>
public sealed partial class GuiManager
{
    public SyncDataController guiSyncDataController;
    public CompareDataController compareDataGuiController;
    public GuiFeedBack guiFeedback;

    public RemindLoginFB remindLoginFB;

    CustomerSupport? _customersupport;
    GuiFBEvent? _guiFriendListEvent;
    ServiceAwards? _serviceAwards;
    ServiceScores? _serviceScores;

    public CustomerSupport customerSupport => Make(ref _customersupport, "Prefab/UI/CustomerSupport");

    public GuiFBEvent guiFriendListEvent =>
        Make(ref _guiFriendListEvent, "Prefab/UI/GuiManager/_UICamera/21FriendList", static screen => screen.Init());

    public ServiceAwards serviceAwards => Make(ref _serviceAwards, "Prefab/UI/Account/Awards");

    public ServiceScores serviceScores => Make(ref _serviceScores, "Prefab/UI/Account/Leaderboard");
}
