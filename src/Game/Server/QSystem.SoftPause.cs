using Morvane.Engine;

namespace QProject;

/// <summary>The game holds its breath while a video of somebody else's is shown over it.</summary>
public sealed partial class QSystem
{
    public void ShowGamePausedBox()
    {
        isSoftPauseGame = true;
        SoundManager.instance.PauseSoundBack();
        SetAutoDie(false);
        QMessageBox.instance.Show(QMessageType.Information, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.GamePaused), HideGamePausedBox, null);
    }

    /// <summary>The video is over, or the player does not wait for its end.</summary>
    public void HideGamePausedBox()
    {
        if (!isSoftPauseGame)
            return;
        isSoftPauseGame = false;
        QMessageBox.instance.Hide();
        SoundManager.instance.SetEnableSoundBG();
        SetAutoDie(true);
    }

    /// <summary>Whoever is asked whether to revive has as much time as before.</summary>
    static void SetAutoDie(bool isCounting) => Screens.reviveUIController.OrNull()?.reviveUI.OrNull()?.SetAutoDie(isCounting);
}
