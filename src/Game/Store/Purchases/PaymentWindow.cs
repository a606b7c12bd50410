using Morvane.Engine;

namespace QProject;

/// <summary>
/// Asks for a payment, in place of a real store. It tells that no money is charged, and can also
/// simulate a payment that is refused or fails.
/// </summary>
public sealed class PaymentWindow : Component
{
    public Label lbProduct, lbPrice, lbNote;

    /// <summary>The buttons to decide, and those that only developers see.</summary>
    public List<SceneObject> choices = [], trials = [];

    /// <summary>The only button after a payment has failed.</summary>
    public SceneObject btnClose;

    Action<bool>? answer;

    /// <param name="onClosed">Called once with whether the player has paid.</param>
    public void RequestPayment(string product, Action<bool> onClosed)
    {
        OnCancel();
        answer = onClosed;
        (lbProduct.Text, lbPrice.Text) = PaymentController.Describe(product);
        ShowMessage(TextId.TestPurchase, canPay: true);
        SceneObject.SetActive(true);
        Trace.Event("payment", $"asked={product}");
    }

    [Message] public void OnPay() => Close(isPaid: true);

    [Message] public void OnCancel() => Close(isPaid: false);

    [Message] public void OnRefuse() => ShowMessage(TextId.PaymentRefused, canPay: false);

    [Message] public void OnFail() => ShowMessage(TextId.PaymentFailed, canPay: false);

    void ShowMessage(int textId, bool canPay)
    {
        lbNote.Text = QUtil.GetString(textId);
        choices.ForEach(choice => choice.SetActive(canPay));
        trials.ForEach(trial => trial.SetActive(canPay && Game.isUseCheat));
        btnClose.SetActive(!canPay);
    }

    void Close(bool isPaid)
    {
        SceneObject.SetActive(false);
        var callback = answer;
        answer = null;
        callback?.Invoke(isPaid);
    }
}
