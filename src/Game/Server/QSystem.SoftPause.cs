using Morvane.Engine;

namespace QProject;

// Pauses the game while an external video is shown over it.
public sealed partial class QSystem
{
    public void ShowGamePausedBox()
    {
        isSoftPauseGame = true;
        SoundManager.instance.PauseSoundBack();
        SetAutoDie(false);
        QMessageBox.instance.Show(QMessageType.Information, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.GamePaused), HideGamePausedBox, null);
    }

    /// <summary>Called when the video has ended, or when the player does not wait for its end.</summary>
    public void HideGamePausedBox()
    {
        if (!isSoftPauseGame)
            return;
        isSoftPauseGame = false;
        QMessageBox.instance.Hide();
        SoundManager.instance.SetEnableSoundBG();
        SetAutoDie(true);
    }

    /// <summary>Pauses the countdown of the revive dialog during a video.</summary>
    static void SetAutoDie(bool isCounting) => Screens.reviveUIController.OrNull()?.reviveUI.OrNull()?.SetAutoDie(isCounting);
}
