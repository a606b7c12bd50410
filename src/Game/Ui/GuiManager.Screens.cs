using Morvane.Engine;

namespace QProject;

// Screens that are created on first use, and then kept.
public sealed partial class GuiManager
{
    QMessageBox? _qMessageBox;
    BattleEquip? _battleEquip;
    ControlMission? _controlMission;
    OpenBoxScreen? _openBoxScreen;
    HalloweenEvent? _halloweenEvent;
    StPatrickEvent? _stpatrickEvent;
    FrankensteinEvent? _frankensteinEvent;
    GuiHandSkinInfo? _guiHandSkinInfo;
    EventController? _eventController;
    EventGunTrial? _eventGunTrial;
    ControlShop? _controlShop;
    UnlockItemUI? _unlockItemUI;
    PaymentWindow? _paymentWindow;

    public QMessageBox qMessageBox =>
        GetOrCreate(ref _qMessageBox, "Prefab/UI/GuiManager/_UICamera/220QMessageBox", box => box.Init());

    public BattleEquip battleEquip =>
        GetOrCreate(ref _battleEquip, "Prefab/UI/GuiManager/_UICamera/0BigInventory", screen => screen.Init());

    public ControlShop controlShop =>
        GetOrCreate(ref _controlShop, "Prefab/UI/GuiManager/_UICamera/0BigShop", screen => screen.Init());

    public UnlockItemUI unlockItemUI =>
        GetOrCreate(ref _unlockItemUI, "Prefab/UI/GuiManager/_UICamera/3UnlockItemUI", screen => screen.Init());

    /// <summary>Whether a new rank is showing, or about to show.</summary>
    internal bool IsNewRankShown => _unlockItemUI is { backAll.ActiveInHierarchy: true };

    public HalloweenEvent halloweenEvent =>
        GetOrCreate(ref _halloweenEvent, "Prefab/UI/GuiManager/_UICamera/Halloween", screen => screen.Init());

    public StPatrickEvent stpatrickEvent => GetOrCreate(ref _stpatrickEvent, "Prefab/UI/Event/Ladder", screen => screen.Init());

    public FrankensteinEvent frankensteinEvent => GetOrCreate(ref _frankensteinEvent, "Prefab/UI/Event/BossChallenge");

    public EventGunTrial eventGunTrial =>
        GetOrCreate(ref _eventGunTrial, "Prefab/UI/GuiManager/_UICamera/EventGunTrial", screen => screen.Init());

    public GuiHandSkinInfo guiHandSkinInfo => GetOrCreate(ref _guiHandSkinInfo, "Prefab/UI/Gifts/GloveWon");

    /// <summary>The item exchange; null until it is first used.</summary>
    public EventController? ItemExchange => _eventController.OrNull();

    public EventController eventController => GetOrCreate(ref _eventController, "Prefab/UI/GuiManager/_UICamera/EventController");

    public OpenBoxScreen openBoxScreen =>
        GetOrCreate(ref _openBoxScreen, "Prefab/UI/Event/OpenBoxScreen");

    public ControlMission controlMission =>
        GetOrCreate(ref _controlMission, "Prefab/UI/GuiManager/_UICamera/0StartBattleUI", screen => screen.Init());

    public PaymentWindow paymentWindow => GetOrCreate(ref _paymentWindow, "Prefab/UI/Store/PaymentWindow");
}
