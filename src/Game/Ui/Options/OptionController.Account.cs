using Morvane.Engine;

namespace QProject;

/// <summary>The player leaves for good: asked twice, then everything on this computer goes.</summary>
public sealed partial class OptionController
{
    const float DeletingSeconds = 2, QuitSeconds = 0.2f;

    [Message]
    void DeleteAccountClick() => Ask(5627, () => Ask(5628, DeleteAccountLocal));

    static void Ask(int question, Action yes) =>
        QMessageBox.instance.AskBeforeLoss(QUtil.GetString("Warning"), QUtil.GetString(question), yes);

    void DeleteAccountLocal()
    {
        QMessageBox.instance.Show(QMessageType.Blank, QUtil.GetString("Notice"), QUtil.GetString("Please wait"), null, null);
        // From here on nothing may write the record back.
        Game.isDataLoadOK = false;
        Preferences.DeleteAll();
        for (int copy = 0; copy < 2; copy++)
            Preferences.Save();                     // the save before the newest is kept as well
        Game.StartRoutine(SayGoodbye());
    }

    static IEnumerator<Wait> SayGoodbye()
    {
        yield return Wait.RealSeconds(DeletingSeconds);
        QMessageBox.instance.Show(QMessageType.OKBtnOnly, QUtil.GetString("Notice"),
            $"{QUtil.GetString(5630)}\n{QUtil.GetString(5632)}\n\n{QUtil.GetString(5631)}",
            () => Game.ApplicationQuitWithoutSaveData(QuitSeconds), null);
    }
}
