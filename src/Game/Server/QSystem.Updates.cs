using Morvane.Engine;

namespace QProject;

// Tells the player about a new version of the game, on the start screen or on the map.
public sealed partial class QSystem
{
    const float UpdateCheckTime = 0.2f;

    static bool IsOnStartScreenOrMap => instance.gameCurState is GameState.GAME_STATE_SPLASH or GameState.GAME_STATE_CHECK_SAVEGAME or GameState.GAME_STATE_MAP;

    /// <param name="newest">The latest version without its dots, such as 101.</param>
    internal void CheckNewVersion(int newest, bool isForced)
    {
        var build = new BuildConfig();
        build.LoadConfig("Version/Build");
        if (int.TryParse(build.currentConfigStore.buildVersion.Replace(".", ""), out int ownVersion) && ownVersion < newest)
            SetAndCheckUpdateNewVerion(isForced);
    }

    /// <summary>
    /// Does nothing without a store page, because there would be no way to get the
    /// update. A forced one would lock the player out.
    /// </summary>
    public void SetAndCheckUpdateNewVerion(bool isforceupdate)
    {
        if (NetworkInfos.STORE_PAGE != "")
            StartRoutine(CheckShowUpdateNewVersion(isforceupdate));
    }

    IEnumerator<Wait> CheckShowUpdateNewVersion(bool isforceupdate)
    {
        while (!IsOnStartScreenOrMap || QMessageBox.instance.isMessageBoxShowing)
            yield return Wait.Seconds(UpdateCheckTime);
        ShowPopupUpdateGame(isforceupdate);
    }

    /// <summary>The message for a forced update stays open until the game ends.</summary>
    public void ShowPopupUpdateGame(bool isforceupdate)
    {
        var box = QMessageBox.instance;
        if (isforceupdate)
            box.Show(QMessageType.OKBtnOnly, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.VersionIsTooOld), OpenStoreToRate, null);
        else
            box.Show(QMessageType.Question, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.GetNewVersion), () =>
            {
                box.Hide();
                OpenStoreToRate();
            }, box.Hide);
    }

    public void OpenStoreToRate()
    {
        if (NetworkInfos.STORE_PAGE != "")
            Device.OpenLink(NetworkInfos.STORE_PAGE);
    }
}
