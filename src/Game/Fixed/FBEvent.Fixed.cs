namespace QProject;

public static partial class FBEvent
{
    public const string START_EVENT = "Start game";

    // Payments and shop
    public const string FIRST_PAYMENT_EVENT = "First payment";

    public const string SECOND_PAYMENT = "Second payment";
    public const string THIRD_PAYMENT = "Third payment";
    public const string PAYMENT_EVENT = "Payment";
    public const string PAYMENT_RAW_DATA = "Payment raw";
    public const string PAYMENT_STAT = "Payment Status";
    public const string MISSION_ENDLESS = "Mission Endless";
    public const string MISSION_ENDLESS_ENDWAVE_REWARDS = "Rewards Mission Endless";
    public const string EVENT_CHALLENGE_BUY_TURN = "Challenge Buy Turn";

    // Live events
    public const string LAZY_EVENT_OPEN_CRATE = "LazyEvent Open Crate";

    // Social
    public const string INVITE_FB_FRIENDS = "Invite FB friends";

    public const string EVENT_GETSOCIAL_INVITEFRIENDS = "GetSocial InviteFriends";
    public const string EVENT_GETSOCIAL_OPENGAMEWITHINVITED = "GetSocial OpenAppBecauseInvited";
    public const string EVENT_GETSOCIAL_MANUAL_CAPTURE_CLICK = "GetSocial ManualCaptureClick";
    public const string EVENT_GETSOCIAL_MANUAL_CAPTURE_SAVE = "GetSocial ManualCaptureSave";
    public const string EVENT_GETSOCIAL_AUTO_CAPTURE_AT_THE_END = "GetSocial AutoCaptureAtTheEnd";
    public const string EVENT_GETSOCIAL_AUTO_CAPTURE_SAVE = "GetSocial AutoCaptureSave";
}
