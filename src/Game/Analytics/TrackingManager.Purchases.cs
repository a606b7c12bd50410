namespace QProject;

// What the store reports.
public sealed partial class TrackingManager
{
    public enum PaymentStore { GOOGLE_PLAY = 0, APPLE_APP_STORE = 1, WINDOWS_PHONE_STORE = 2, KOREA_T_STORE = 3, KOREA_N_STORE = 4 }

    /// <summary>The player has clicked on a product.</summary>
    public void StartIAPSession(string item, PaymentStore store) { }
}
