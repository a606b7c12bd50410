namespace QProject;

// Purchases for real money.
public sealed partial class TrackingManager
{
    public enum PurchaseResult { SUCCEEDED = 0, FAILED = 1, CANCELLED = 2 }

    public enum PaymentStore { GOOGLE_PLAY = 0, APPLE_APP_STORE = 1, WINDOWS_PHONE_STORE = 2, KOREA_T_STORE = 3, KOREA_N_STORE = 4 }

    /// <summary>How an attempt to buy something has ended, with or without the help of the game's server.</summary>
    public enum PaymentStatus
    {
        ONLINE_SUCCESS = 0,
        ONLINE_ERROR = 1,
        ONLINE_CANCEL = 2,
        OFFLINE_SUCCESS = 3,
        OFFLINE_ERROR = 4,
        OFFLINE_CANCEL = 5,
    }

    public enum PaymentError { NO_ERROR = 0, ERROR_GOOGLE_TIMEOUT = 1, ERROR_PAYLOAD_TIMEOUT = 2, ERROR_VERIFY_TIMEOUT = 3, ERROR_OTHERS = 4 }

    /// <summary>Id of the current or last attempt to buy something.</summary>
    public string? iapSessionId;

    /// <summary>Called when the player presses the button of a product.</summary>
    public void StartIAPSession(string item, PaymentStore store)
    {
        if (!Record.skipTracking)
            iapSessionId = NewId();
    }

    /// <param name="paymentFlow">The steps of the attempt.</param>
    public void LogFBPaymentStatus(PaymentStatus status, PaymentError errorDetail, string paymentFlow) => Send(FBEvent.PAYMENT_STAT, new()
    {
        { "UserId", Record.udid },
        { "Status", status.ToString() },
        { "PaymentFlow", paymentFlow },
        { "Error", errorDetail.ToString() },
    });
}
