namespace QProject;

/// <summary>Replaces a payment service: asks the player in a window, and charges nothing.</summary>
sealed class TestPayment : NativeClass
{
    public override object? Call(string method, params object?[] arguments)
    {
        if (method == "registerMissOrderListener" && arguments is [string listener, string missed])
            PendingOrders.All.ForEach(product => Answer(listener, missed, product));
        else if (method == "buy" && arguments is [string id, bool, string buyer, string message])
            Screens.paymentWindow.Ask(id, isPaid =>
            {
                if (isPaid)
                    PendingOrders.Add(id);
                Answer(buyer, message, isPaid ? "1" : "0");
            });
        else if (method == "restore" && arguments is [string asker, string done])
            Answer(asker, done, "");                // unfinished purchases were already reported at the start
        return null;
    }
}
