using Morvane.Engine;

namespace QProject;

/// <summary>A few words to the makers. They stay in the dialog until they have arrived.</summary>
public sealed class GuiFeedBack : Component
{
    public SceneObject BaseDialog;
    public InputField emailInput, fbInput;
    public TagButton sYes;

    bool isSending;

    /// <summary>Shown when its turn among the map's dialogs has come.</summary>
    public void ShowFeedbackPopup()
    {
        BaseDialog.SetActive(true);
        fbInput.Placeholder = QUtil.GetString(TextId.EnterFeedback);
        ShowWhetherToSend();
    }

    /// <summary>Something must be written, and it goes once.</summary>
    [Message] void ShowWhetherToSend() => sYes.GetComponent<Button>()!.Enabled = !isSending && fbInput.Text.Trim() != "";

    [Message]
    public void OnBtnYes()
    {
        isSending = true;
        ShowWhetherToSend();
        HttpClient.instance.RequestSentEmail(Game.RawStrToServerStr(fbInput.Text, emailInput.Text), (code, _) =>
        {
            isSending = false;
            ShowWhetherToSend();
            if (code != HttpClient.Success)
            {
                TellSent(false);
                return;
            }
            fbInput.Text = "";
            Hide();
            PopupController.Instance?.Push(static _ => TellSent(true), PopupController.POPUP_NAME.UPLOADSUCCESS, PopupController.POPUP_TYPE.MESSAGEBOX,
                PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);
        });
    }

    [Message] public void OnBtnNo() => Hide();

    public void Hide()
    {
        BaseDialog.SetActive(false);
        PopupController.Instance?.Pop();
    }

    static void TellSent(bool hasArrived) => QMessageBox.instance.Tell(QUtil.GetString(hasArrived ? TextId.MessageHasArrived : TextId.MessageNotSent));
}
