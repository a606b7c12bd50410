namespace QProject;

public sealed partial class PopupController
{
    /// <summary>Dialogs that wait until the map is free. Those with lower numbers open first.</summary>
    public enum POPUP_NAME
    {
        ASKTOSYNCDATA = 0,
        ASKTOLOGINGAME = 1,
        ASKTOUPLOADDATA = 2,
        UPLOADSUCCESS = 3,
        UPLOADFAIL = 4,
        LOGINFAIL = 5,
        GAMERATING = 6,
        GAMEFEEDBACK = 7,
        INVITEREWARD = 8,
        RECALLREWARD = 9,
        DAILYREWARD = 10,
        DAILYPACK = 11,
        EVENTBANNER = 12,
        EVENTLOGINREWARD = 13,
        WATCHVIDEOADS = 14,
        UPGRADEGUN = 15,
        STARTERPACK = 16,
        SPECIALOFFER = 17,
        EVENTPACK = 18,
        PROMOTIONPACK = 19,
        FREEBOOSTFROMENDLESS = 20,
        FREENORELOADDAILY = 21,
        NEWFEATURE = 22,
        SALEOFFBOOST = 23,
        SALEOFFGUN = 24,
        FEEDBACKSNIPER = 25,
        REMINDFB = 26,
        RESTART_WHEN_COMPLETE_CDN = 27,
        DOWNLOAD_CDN_FAILED = 28,
        /// <summary>An offer of an unknown kind, which is discarded.</summary>
        UNKNOWN = 29,
    }

    /// <summary>How the queue is notified that a dialog has closed.</summary>
    public enum POPUP_TYPE
    {
        /// <summary>The screen itself, which calls <see cref="Pop"/>.</summary>
        CONTROLLER = 0,
        MESSAGEBOX = 1,
    }

    /// <summary>Where a dialog can open: only on the map while nothing else is open there, or anywhere.</summary>
    public enum DISPLAY_TYPE
    {
        WORLDMAP = 0,
        ANYWHERE = 1,
    }
}
