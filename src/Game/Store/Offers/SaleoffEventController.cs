using Morvane.Engine;

namespace QProject;

/// <summary>
/// A pack of gold that is cheaper for a few days in some countries. Players who have paid before are offered a larger one.
/// </summary>
public sealed class SaleoffEventController : Component
{
    /// <summary>Seconds in which the panel grows and shrinks. It disappears shortly before it has no size.</summary>
    const float GrowSeconds = 0.3f, ShrinkSeconds = 0.5f, HideDelaySeconds = 0.4f;

    static readonly DateTime start = new(2016, 8, 12), end = new(2016, 8, 20);
    static readonly string[] effectCountries = ["ID", "TH", "SG", "MY"];

    public Label eventEndDesc;
    public EventPackObject packageInfo;

    /// <summary>Animations of the panel, and of the remaining time, which appears after the pack.</summary>
    public TweenScale twScale, twScaleLabelTimer;

    long shownSecond = -1;

    /// <summary>Remaining time of the sale in ticks; negative after its end.</summary>
    public static long Left => (end - Clock.LocalNow).Ticks;

    public static bool IsValidEventTime() => Left > 0 && Clock.LocalNow >= start;

    public static bool isValidCountries() => effectCountries.Contains(Game.countryAutoDetect);

    public void Show()
    {
        SceneObject.SetActive(true);
        var (product, price, gold, percent) = Game.isPaidUser()
            ? (PurchaseItems.EventAugustPackPaidUser, 9.99f, 3000, 50)
            : (PurchaseItems.EventAugustPackFreeUser, 0.99f, 600, 80);
        packageInfo.InitPackage(product, price, gold, QUtil.ParseString(TextId.PercentOff, percent));
        twScale.Duration = GrowSeconds;
        twScale.Replay();
        packageInfo.Show();
        twScaleLabelTimer.Replay();
    }

    public void Hide()
    {
        twScale.Duration = ShrinkSeconds;
        twScale.PlayBackward();
        StartRoutine(TryDeactiveObject(HideDelaySeconds));
    }

    IEnumerator<Wait> TryDeactiveObject(float wait)
    {
        yield return Wait.Seconds(wait);
        if (!twScale.IsForward)                     // it may have opened again in the meantime
            SceneObject.SetActive(false);
    }

    protected override void OnFrame()
    {
        long second = Math.Max(0, Left / TimeSpan.TicksPerSecond);
        if (second == shownSecond)
            return;
        shownSecond = second;
        eventEndDesc.Text = QUtil.ParseString(TextId.SaleEndsIn, QUtil.TimeToString(Left));
    }

    [Message] public void OnBtnBack() => Hide();
}
