using Morvane.Engine;

namespace QProject;

/// <summary>A newer build of the game: the player is told when he is at rest.</summary>
public sealed partial class QSystem
{
    const float UpdateCheckTime = 0.2f;

    static bool IsAtRest => instance.gameCurState is GameState.GAME_STATE_SPLASH or GameState.GAME_STATE_CHECK_SAVEGAME or GameState.GAME_STATE_MAP;

    /// <param name="newest">The version of the newest build without its dots, such as 101.</param>
    internal void CheckNewVersion(int newest, bool isForced)
    {
        var build = new BuildConfig();
        build.LoadConfig("Version/Build");
        if (int.TryParse(build.currentConfigStore.buildVersion.Replace(".", ""), out int own) && own < newest)
            SetAndCheckUpdateNewVerion(isForced);
    }

    /// <summary>Where there is no page to get it from, the question would lead nowhere, and a forced one would end the game.</summary>
    public void SetAndCheckUpdateNewVerion(bool isforceupdate)
    {
        if (NetworkInfos.STORE_PAGE != "")
            StartRoutine(CheckShowUpdateNewVersion(isforceupdate));
    }

    IEnumerator<Wait> CheckShowUpdateNewVersion(bool isforceupdate)
    {
        while (!IsAtRest || QMessageBox.instance.isMessageBoxShowing)
            yield return Wait.Seconds(UpdateCheckTime);
        ShowPopupUpdateGame(isforceupdate);
    }

    /// <summary>One that is forced stays until the game ends.</summary>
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
