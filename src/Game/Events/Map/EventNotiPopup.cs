using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The server's banner over the map: a picture, two texts and a button. It appears a few times, and then not again for a
/// day. The player can turn it off until the next day.
/// </summary>
public sealed class EventNotiPopup : Component
{
    /// <summary>How often the banner appears before it pauses, unless the server sets another number.</summary>
    const int MAX_SHOW_PER_DAY = 3;
    const string logCurrentDaySuffix = "specialpopupCrtDay", logLimittedTimeCounterSuffix = "specialpopupLimitTime";
    const float GrowSeconds = 0.25f;

    public SceneObject goContent;
    public PictureWidget Banner;
    public Toggle skip;
    public Label eventTitle, eventDesc;
    public TagButton actionBtnText;
    public TweenScale tweenScale;

    bool isHide = true;

    public void Show()
    {
        var rules = Server.popupImageRules;
        if (Server.popupImage is not { } image || !canOpenPerDay(rules?.maxTimeDisplayPerDay ?? MAX_SHOW_PER_DAY))
        {
            FinishPopup();
            return;
        }
        isHide = false;
        SetBanner(image);
        if (rules != null)
        {
            actionBtnText.TextId = rules.buttonStringID;
            SetText(eventTitle, rules.titleStringID, rules.titleStringInfo, rules.titleStringColor);
            SetText(eventDesc, rules.desStringID, rules.desStringInfo, rules.desStringColor);
        }
        goContent.SetActive(true);
        EffectShow();
    }

    void SetBanner(Texture image)
    {
        Banner.Picture = image;
        SetArea(Banner, Server.popupImageRules?.bannerInfo);
    }

    static void SetText(Label label, int textId, int[]? area, Color colour)
    {
        (label.TextId, label.Color) = (textId, colour);
        SetArea(label, area);
    }

    static void SetArea(Widget widget, int[]? area)
    {
        if (area is not [var x, var y, var width, var height])
            return;
        widget.Transform.LocalPosition = new Vector3(x, y, 0);
        widget.Size = new Vector2(width, height);
    }

    /// <summary>Returns whether the banner may be shown, and counts it. After the maximum it has to wait for a day.</summary>
    public static bool canOpenPerDay(int maxPerDay)
    {
        var now = Clock.LocalNow;
        int count = Preferences.GetInt(logLimittedTimeCounterSuffix, 0) + 1;
        if (count > maxPerDay)
        {
            if (!long.TryParse(Preferences.GetText(logCurrentDaySuffix, ""), NumberStyles.Integer, CultureInfo.InvariantCulture, out long last)
                || now.Ticks - QUtil.CorrectStartTime(last, now.Ticks, TimeSpan.TicksPerDay) < TimeSpan.TicksPerDay)
                return false;
            count = 1;
        }
        Preferences.SetInt(logLimittedTimeCounterSuffix, count);
        Preferences.SetText(logCurrentDaySuffix, now.Ticks.ToString(CultureInfo.InvariantCulture));
        return true;
    }

    protected override void OnFrame() => UpdateRemainTime();

    /// <summary>Closes the banner when its time is over.</summary>
    void UpdateRemainTime()
    {
        if (!isHide && Server.GetRemainTicksOfCurrentSpecialPopup() < 0)
            Hide();
    }

    [Message]
    public void Hide()
    {
        if (isHide)
            return;
        isHide = true;
        EffectHide();
        StartRoutine(HideMe());
    }

    IEnumerator<Wait> HideMe()
    {
        yield return Wait.Seconds(GrowSeconds);
        Record.skipEventPopupToday = skip.IsOn;
        Preferences.SetInt("skipEventPopupToday", skip.IsOn ? 1 : 0);
        FinishPopup();
    }

    void FinishPopup()
    {
        goContent.SetActive(false);
        if (GuiManager.FindMap() is { } map)
            map.isOpenningEventPopup = false;
        Screens.Hide(Screens.eventPopupController);      // otherwise its background would block all clicks on the map
        PopupController.Instance?.Pop();
    }

    void EffectShow() => Grow(Vector3.Zero, Vector3.One);

    void EffectHide() => Grow(Vector3.One, Vector3.Zero);

    void Grow(Vector3 from, Vector3 to)
    {
        (tweenScale.From, tweenScale.To, tweenScale.Duration) = (from, to, GrowSeconds);
        tweenScale.ResetToBeginning();
        tweenScale.PlayForward();
    }

    static bool IsLinkBanner() => Server.popupActionLink.Contains("://", StringComparison.Ordinal);

    /// <summary>Opens a web page, or the packs in the store.</summary>
    [Message]
    public void PopupClickAction()
    {
        Hide();
        if (IsLinkBanner())
            Device.OpenLink(Server.popupActionLink);
        else if (Server.popupActionLink.Contains("GOTOSHOP", StringComparison.Ordinal))
            GuiManager.FindMap()?.OpenSale();
    }
}
