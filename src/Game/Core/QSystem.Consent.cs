using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The play button: first asks for consent to the use of the player's data, then opens the map and starts the session.
public sealed partial class QSystem
{
    /// <summary>Preference with the number of the next request, from 1; 0 if the player has accepted.</summary>
    const string ConsentKey = "GDPRCounter";

    /// <summary>Number of the last request, which the player can only accept.</summary>
    const int MAX_DELAY_ACCEPT_POLICY = 5;

    [Runtime] public bool _callEnterGameTrigger;

    /// <summary>
    /// Address of the publisher's privacy page, to which the player's language is added. If
    /// it is empty, the game shows its own page.
    /// </summary>
    public string privacyPage = "";

    /// <summary>Called when the player clicks the play button of the start screen.</summary>
    [Message]
    public void SuperMenuPlay() => ShowGDPRPolicy(() => LeaveStartScreen(DNAStatusSaveLoadWhenEntered.NONE));

    /// <summary>Asks for the player's consent if that is due, and continues in any case.</summary>
    public void ShowGDPRPolicy(Action callback)
    {
        int counter = Preferences.GetInt(ConsentKey, 1);
        if (counter is < 1 or > MAX_DELAY_ACCEPT_POLICY)
        {
            AdsManager.instance.SetGDPRConsent(counter == 0);
            callback();
            return;
        }
        string text = string.Join("\n\n", QUtil.GetString(TextId.DataConsentLocalData), QUtil.GetString(TextId.DataConsentNetwork),
            QUtil.ParseString(TextId.DataConsentAds, QUtil.GetString(TextId.Accept)), QUtil.GetString(TextId.DataConsentDeletion));
        bool canDecline = counter < MAX_DELAY_ACCEPT_POLICY;
        QMessageBox.instance.ShowGDPR(canDecline ? QMessageType.GDPRQuestion : QMessageType.GDPROKOnly,
            QUtil.GetString(TextId.DataConsentTitle), text, () => SaveAnswer(newCounter: 0),
            canDecline ? () => SaveAnswer(counter + 1) : null, () => OpenPrivacyPage(() => ShowGDPRPolicy(callback)), zoomWidth: 1.4f, zoomHeight: 1.3f);

        void SaveAnswer(int newCounter)
        {
            Preferences.SetInt(ConsentKey, newCounter);
            Preferences.Save();
            AdsManager.instance.SetGDPRConsent(newCounter == 0);
            QMessageBox.instance.Hide();
            callback();
        }
    }

    /// <param name="showPreviousDialog">Shows the previous dialog again, which the game's own page has replaced.</param>
    void OpenPrivacyPage(Action showPreviousDialog)
    {
        if (privacyPage != "")
        {
            Device.OpenLink(string.Create(CultureInfo.InvariantCulture, $"{privacyPage}?lang={langUseByCountry}"));
            return;
        }
        string text = string.Join("\n\n", QUtil.GetString(TextId.PrivacyPolicyStoredData), QUtil.GetString(TextId.PrivacyPolicyAccess),
            QUtil.ParseString(TextId.PrivacyPolicyFolder, Device.Folder), QUtil.GetString(TextId.PrivacyPolicyDeletion));
        QMessageBox.instance.Show(QMessageType.Information, QUtil.GetString(TextId.PrivacyPolicy), text, showPreviousDialog,
            noAction: null, thirdAction: null, boxZoomWidth: 1.4f);
    }

    /// <summary>Starts the session, once after the start screen was left. The tables are loaded by then.</summary>
    public void CallEnterGameTrigger()
    {
        if (!_callEnterGameTrigger)
            return;
        isClickPlay = true;
        _callEnterGameTrigger = false;
        Trace.Event("session", $"level={level} cash={gameMoney} gold={payMoney}");
        ReportSessionStart();
        userData.abTestingManager ??= new ABTestingManager();
        if (!userData.abTestingManager.isInit)
            userData.abTestingManager.Init(forceOffline: true);
        ReCheckTutorial();
        FixedWrongEquipWeapon();
        Server.ValidateAllPackages();
        CheckingABTestVideoAdsOffer();
        deltaDNAABTestManager.OrNull()?.StartCheck();
        // The calls above may have reset the tables. Battles beyond the end of their table are then generated again,
        // and may have other positions on the map.
        ReloadConfigMissions();
        notificationManager.OrNull()?.InitAllNotifications();
        Init_Ads();
    }

    /// <summary>Starts advertising. If that fails, the game continues without it.</summary>
    public static void Init_Ads()
    {
        try
        {
            AdsManager.instance.Init();
        }
        catch (Exception error)
        {
            Log.Error($"Advertising did not start: {error}");
        }
    }

    void ReportSessionStart()
    {
        IncreaseTrackingSessionPerDay(1);
        trackingManager.OrNull()?.EnterGameTrigger();
        AppsflyerEventTracking.TrackEventEnterGame(level);
        if (isShowFirstPlay && !IsFirstTutorialDone)
            trackingManager.OrNull()?.NewRegisterUser();
    }
}
