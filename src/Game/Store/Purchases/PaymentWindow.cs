using Morvane.Engine;

namespace QProject;

/// <summary>
/// Asks for a payment, in place of a real store. It tells that no money is charged, and can also
/// simulate a payment that is refused or fails.
/// </summary>
public sealed class PaymentWindow : Component
{
    public Label lbProduct, lbPrice, lbNote;

    /// <summary>The buttons to decide, those only for developers, and the one that remains after a payment has failed.</summary>
    public List<SceneObject> choices = [], trials = [];
    public SceneObject btnClose;

    Action<bool>? answer;

    /// <param name="answer">Called once with whether the player has paid.</param>
    public void Ask(string product, Action<bool> answer)
    {
        OnCancel();
        this.answer = answer;
        (lbProduct.Text, lbPrice.Text) = PaymentController.Describe(product);
        Say(TextId.TestPurchase, isOpen: true);
        SceneObject.SetActive(true);
        Trace.Event("payment", $"asked={product}");
    }

    [Message] public void OnPay() => Close(isPaid: true);

    [Message] public void OnCancel() => Close(isPaid: false);

    [Message] public void OnRefuse() => Say(TextId.PaymentRefused, isOpen: false);

    [Message] public void OnFail() => Say(TextId.PaymentFailed, isOpen: false);

    void Say(int text, bool isOpen)
    {
        lbNote.Text = QUtil.GetString(text);
        choices.ForEach(choice => choice.SetActive(isOpen));
        trials.ForEach(trial => trial.SetActive(isOpen && Game.isUseCheat));
        btnClose.SetActive(!isOpen);
    }

    void Close(bool isPaid)
    {
        SceneObject.SetActive(false);
        var waiting = answer;
        answer = null;
        waiting?.Invoke(isPaid);
    }
}
