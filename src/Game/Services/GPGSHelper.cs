using Morvane.Engine;

namespace QProject;

/// <summary>
/// Signs the player in one second after the logos, unless that has failed once or the player has signed out. Then it asks
/// the server for a saved game, and the player whether to load it.
/// </summary>
public sealed partial class GPGSHelper : Component
{
    public const int maxIgnoreLoginToCancelAutoLogin = 1;
    public const string KEY_IGNORE_AUTO_LOGIN = "GPGSAutoLogin", KEY_IGNORE_ASK_SYNC_DATA = "SynDataAsk";

    /// <summary>Special values of <see cref="delayInitFrameCounter"/>.</summary>
    const float NotScheduled = -1, Done = -2;

    const float SignInDelaySeconds = 1, FirstCheckSeconds = 0.2f, NextCheckSeconds = 0.5f;

    /// <summary>Number of failed sign-ins. A sign-out sets it to a high value.</summary>
    [Runtime] public int ignoredLoginCounter;

    /// <summary>Real time in seconds at which the player is signed in.</summary>
    [Runtime] public float delayInitFrameCounter = NotScheduled;

    protected override void OnFrame()
    {
        if (Game.isGameLogoShowing || delayInitFrameCounter == Done)
            return;
        if (delayInitFrameCounter == NotScheduled)
        {
            delayInitFrameCounter = Clock.RealTime + SignInDelaySeconds;
        }
        else if (delayInitFrameCounter < Clock.RealTime)
        {
            delayInitFrameCounter = Done;
            Init();
        }
    }

    public void Init()
    {
        if (!Game.isNetworkAvailable)
            return;
        ignoredLoginCounter = Preferences.GetInt(KEY_IGNORE_AUTO_LOGIN, ignoredLoginCounter);
        if (ignoredLoginCounter < maxIgnoreLoginToCancelAutoLogin)
            Game.gPGSManager.SignIn(OnSignedIn);
    }

    void OnSignedIn(GPGSResult result)
    {
        if (result != GPGSResult.SUCCESS)
            Preferences.SetInt(KEY_IGNORE_AUTO_LOGIN, ++ignoredLoginCounter);
        else if (!Record.isSynchonized)
            Game.client.OrNull()?.DoAskUserDataVisible(Record.ggid, OnCloudCopyChecked);
    }

    void OnCloudCopyChecked(int code, byte[]? bytes)
    {
        var response = QClient.DecodeResponse(bytes);
        Game.HandleResponseAskUserData(code, response);
        if (code != HttpClient.Success || response.getInt(QXKeys.QX_RESP_KEY_SUCCESS, -1) != 1)
            return;
        if (!Preferences.Has(KEY_IGNORE_ASK_SYNC_DATA))
            StartRoutine(AskLoadDataWaiting(FirstCheckSeconds));
        Game.haveCloudData = true;
    }

    /// <summary>Waits until the question can be asked, or postpones it to the end of the tutorial.</summary>
    public IEnumerator<Wait> AskLoadDataWaiting(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        while (Game.gameCurState is not (GameState.GAME_STATE_LOADING_MAP or GameState.GAME_STATE_LOADING_SENCE or GameState.GAME_STATE_ACTION_PHRASE)
            && (Game.gameCurState != GameState.GAME_STATE_CHECK_SAVEGAME || IsStartScreenBusy))
            yield return Wait.Seconds(NextCheckSeconds);
        DetectVisibleDataAndAskLoad();
    }

    /// <summary>Whether the player is choosing a language or has a dialog open.</summary>
    static bool IsStartScreenBusy => Game.IsOnLanguageChooseState || QMessageBox.instance.isMessageBoxShowing || Game.listBtnBack.Count > 0;

    public void DetectVisibleDataAndAskLoad()
    {
        if (Game.gameCurState != GameState.GAME_STATE_CHECK_SAVEGAME)
        {
            Game.askLoadDataWhenDoneTutorial = true;
            return;
        }
        Game.DetectDataOnCloudAndAskUser(() =>
        {
            QMessageBox.instance.Hide();
            Game.isConfirmedLoadData = true;
            Game.QuickEnterGameByLoadDataFromCloud(callFromIG: false, null);
        }, () =>
        {
            Preferences.SetInt(KEY_IGNORE_ASK_SYNC_DATA, 1);
            QMessageBox.instance.Hide();
        });
    }
}
