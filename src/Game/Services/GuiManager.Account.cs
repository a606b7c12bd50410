namespace QProject;

// The screens of the player's account.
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

    public CustomerSupport customerSupport => GetOrCreate(ref _customersupport, "Prefab/UI/CustomerSupport");

    public GuiFBEvent guiFriendListEvent =>
        GetOrCreate(ref _guiFriendListEvent, "Prefab/UI/GuiManager/_UICamera/21FriendList", static screen => screen.Init());

    public ServiceAwards serviceAwards => GetOrCreate(ref _serviceAwards, "Prefab/UI/Account/Awards");

    public ServiceScores serviceScores => GetOrCreate(ref _serviceScores, "Prefab/UI/Account/Leaderboard");
}
