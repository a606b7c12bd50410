using Morvane.Engine;

namespace QProject;

/// <summary>Sends feedback to the developers. The text stays in the dialog until it has been received.</summary>
public sealed class GuiFeedBack : Component
{
    public SceneObject BaseDialog;
    public InputField emailInput, fbInput;
    public TagButton sYes;

    bool isSending;

    /// <summary>Called when the queue of dialogs opens this one.</summary>
    public void ShowFeedbackPopup()
    {
        BaseDialog.SetActive(true);
        fbInput.Placeholder = QUtil.GetString(TextId.EnterFeedback);
        ShowWhetherToSend();
    }

    /// <summary>Enables the send button if there is a text that is not being sent yet.</summary>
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
                ShowSendResult(false);
                return;
            }
            fbInput.Text = "";
            Hide();
            PopupController.Instance?.Push(static _ => ShowSendResult(true), PopupController.POPUP_NAME.UPLOADSUCCESS, PopupController.POPUP_TYPE.MESSAGEBOX,
                PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);
        });
    }

    [Message] public void OnBtnNo() => Hide();

    public void Hide()
    {
        BaseDialog.SetActive(false);
        PopupController.Instance?.Pop();
    }

    static void ShowSendResult(bool isSent) => QMessageBox.instance.ShowNotice(QUtil.GetString(isSent ? TextId.FeedbackSent : TextId.FeedbackNotSent));
}
