using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>Play: the question of the player's data first, then the map and the steps that begin a session.</summary>
public sealed partial class QSystem
{
    const string ConsentKey = "GDPRCounter";
    /// <summary>The asking that can only be accepted.</summary>
    const int MAX_DELAY_ACCEPT_POLICY = 5;

    [Runtime] public bool _callEnterGameTrigger;

    /// <summary>
    /// Address of the privacy page of whoever hands the game out; the player's language is added to it. Without one the game shows
    /// a page of its own.
    /// </summary>
    public string privacyPage = "";

    [Message]
    public void SuperMenuPlay() => ShowGDPRPolicy(() => LeaveStartScreen(DNAStatusSaveLoadWhenEntered.NONE));

    /// <summary>Asks for the player's consent when that is due, and goes on in any case.</summary>
    public void ShowGDPRPolicy(Action callback)
    {
        int counter = Preferences.GetInt(ConsentKey, 1);
        if (counter is < 1 or > MAX_DELAY_ACCEPT_POLICY)
        {
            AdsManager.instance.SetGDPRConsent(counter == 0);
            callback();
            return;
        }
        string text = string.Join("\n\n", QUtil.GetString(TextId.PrivacyHere), QUtil.GetString(TextId.PrivacyNetwork),
            QUtil.ParseString(TextId.PrivacyAds, QUtil.GetString(TextId.Accept)), QUtil.GetString(TextId.PrivacyDeletion));
        bool canDecline = counter < MAX_DELAY_ACCEPT_POLICY;
        QMessageBox.instance.ShowGDPR(canDecline ? QMessageType.GDPRQuestion : QMessageType.GDPROKOnly,
            QUtil.GetString(TextId.YourData), text, () => Answer(0),
            canDecline ? () => Answer(counter + 1) : null, () => OpenPrivacyPage(() => ShowGDPRPolicy(callback)), 1.4f, 1.3f);

        void Answer(int next)
        {
            Preferences.SetInt(ConsentKey, next);
            Preferences.Save();
            AdsManager.instance.SetGDPRConsent(next == 0);
            QMessageBox.instance.Hide();
            callback();
        }
    }

    /// <param name="back">Shows again what the game's own page has covered.</param>
    void OpenPrivacyPage(Action back)
    {
        if (privacyPage != "")
        {
            Device.OpenLink(string.Create(CultureInfo.InvariantCulture, $"{privacyPage}?lang={langUseByCountry}"));
            return;
        }
        string text = string.Join("\n\n", QUtil.GetString(TextId.PolicyWhat), QUtil.GetString(TextId.PolicyWho),
            QUtil.ParseString(TextId.PolicyWhere, Device.Folder), QUtil.GetString(TextId.PrivacyDeletionHere));
        QMessageBox.instance.Show(QMessageType.Information, QUtil.GetString(TextId.PrivacyPolicy), text, back, null, null, boxZoomWidth: 1.4f);
    }

    /// <summary>The steps that begin a session, once after the start screen was left. The tables are there by then.</summary>
    public void CallEnterGameTrigger()
    {
        if (!_callEnterGameTrigger)
            return;
        isClickPlay = true;
        _callEnterGameTrigger = false;
        Trace.Event("session", $"level={level} cash={gameMoney} gold={payMoney}");
        ReportEntry();
        userData.abTestingManager ??= new ABTestingManager();
        if (!userData.abTestingManager.isInit)
            userData.abTestingManager.Init(forceOffline: true);
        ReCheckTutorial();
        FixedWrongEquipWeapon();
        Server.ValidateAllPackages();
        CheckingABTestVideoAdsOffer();
        deltaDNAABTestManager.OrNull()?.StartCheck();
        // After the tables are dropped: battles past their end are drawn anew, and may lie elsewhere then.
        ReloadConfigMissions();
        notificationManager.OrNull()?.InitAllNotifications();
        Init_Ads();
    }

    /// <summary>Whatever goes wrong there, the game goes on without advertising.</summary>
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

    void ReportEntry()
    {
        IncreaseTrackingSessionPerDay(1);
        trackingManager.OrNull()?.EnterGameTrigger();
        AppsflyerEventTracking.TrackEventEnterGame(level);
        if (isShowFirstPlay && !IsFirstTutorialDone)
            trackingManager.OrNull()?.NewRegisterUser();
    }
}
