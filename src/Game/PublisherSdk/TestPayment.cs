namespace QProject;

/// <summary>Replaces a payment service: asks the player in a window, and charges nothing.</summary>
sealed class TestPayment : NativeClass
{
    public override object? Call(string method, params object?[] arguments)
    {
        if (method == "registerMissOrderListener" && arguments is [string missedReceiver, string missedMessage])
            PendingOrders.All.ForEach(product => SendResult(missedReceiver, missedMessage, product));
        else if (method == "buy" && arguments is [string id, bool, string buyReceiver, string buyMessage])
            Screens.paymentWindow.RequestPayment(id, isPaid =>
            {
                if (isPaid)
                    PendingOrders.Add(id);
                SendResult(buyReceiver, buyMessage, isPaid ? "1" : "0");
            });
        else if (method == "restore" && arguments is [string restoreReceiver, string restoreMessage])
            SendResult(restoreReceiver, restoreMessage, "");                // unfinished purchases were already reported at the start
        return null;
    }
}
