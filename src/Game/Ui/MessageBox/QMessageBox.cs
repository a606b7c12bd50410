using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The one box for messages, questions, prices and rewards. It never queues: whoever shows it takes it over. Its buttons only
/// call the actions they were given; what should close the box calls <see cref="Hide"/>.
/// </summary>
public sealed partial class QMessageBox : Component
{
    /// <summary>Far above the screen, so that a hidden box is in nobody's way.</summary>
    const float HiddenHeight = 99999;

    /// <summary>Units at the sides of the text, and above and below it together.</summary>
    const float Margin = 28, RoomAroundText = 166;

    public SceneObject mainUI;
    public Widget background;
    public Tag txtTitle;
    public Label txtCaption, txtGDPRPolicy, lbWarningText;
    public SceneObject btnBack, GroupYesNo, GroupOK, GroupCustomOfferWall, GroupExitGame, GroupCustomRateApp, GroupGetReward,
        GroupGDPRQuestion, GroupGDPROKOnly, GroupBuyGun, GroupPrice, goLoading;
    /// <summary>All buttons that say yes, no, back or OK: they show the caller's words.</summary>
    public List<TagButton> yesLabels = [], noLabels = [], backLabels = [], okLabels = [];

    [Runtime] public bool isMessageBoxShowing;

    /// <summary>What the box says now.</summary>
    public string Caption { get; private set; } = "";

    public event Action? YesAction, NoAction, TriAction;
    /// <summary>The box was closed.</summary>
    public event Action? Hidden;

    Vector2? unzoomed;
    Action? showAgain;

    public static QMessageBox instance => Screens.qMessageBox;

    /// <summary>Called once, when the box is made. A box that already tells of a damaged save stays up.</summary>
    public void Init()
    {
        if (!Game.isLoadData || Game.isDataLoadOK)
            Hide();
        isMessageBoxShowing = false;
    }

    public void Show(QMessageType type, string title, string caption, Action? yesAction, Action? noAction,
        bool isShowLoading = false, string warningText = "") =>
        Show(type, title, caption, yesAction, noAction, noAction, isShowLoading: isShowLoading, warningLabel: warningText);

    public void ShowFreeGold(QMessageType type, string title, string caption, Action? yesAction, Action? noAction, Action? triAction,
        bool isShowLoading = false, string warningText = "") =>
        Show(type, title, caption, yesAction, noAction, triAction, isShowLoading: isShowLoading, warningLabel: warningText);

    public void ShowCustom(QMessageType type, string title, string caption, Action? yesAction, Action? noAction, string yesLabel, string noLabel) =>
        Show(type, title, caption, yesAction, noAction, noAction, txtYes: yesLabel, txtNo: noLabel);

    public void ShowGDPR(QMessageType type, string title, string caption, Action? yesAction, Action? noAction, Action? triAction,
        float zoomWidth, float zoomHeight) =>
        Show(type, title, caption, yesAction, noAction, triAction, boxZoomWidth: zoomWidth, boxZoomHeight: zoomHeight);

    /// <summary>Says something. Its one button closes the box; what follows comes then.</summary>
    public void Tell(string text, Action? then = null) => Tell(QUtil.GetString(TextId.Notice), text, then);

    /// <summary>Says why something is not possible. There is only the way back.</summary>
    public void Refuse(string why) => Show(QMessageType.Information, QUtil.GetString(TextId.Notice), why, null, null);

    public void TellTooPoor(Action? then = null) => Tell(QUtil.GetString(TextId.Warning), QUtil.GetString(TextId.TooPoor), then);

    public void Tell(string title, string text, Action? then) => Show(QMessageType.OKBtnOnly, title, text, () =>
    {
        Hide();
        then?.Invoke();
    }, null);

    /// <summary>Has no button: whoever asked for patience closes it.</summary>
    public void AskToWait(bool isShowLoading = false) =>
        Show(QMessageType.Blank, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.PleaseWait), null, null, isShowLoading);

    /// <summary>Asks before something is lost: the way back is the bright one. It leads to what was asked before, if that is still open.</summary>
    public void AskBeforeLoss(string title, string caption, Action yesAction, string yesLabel = "", string noLabel = "")
    {
        var covered = isMessageBoxShowing && Caption != caption ? showAgain : null;
        ShowCustom(QMessageType.ExitGame, title, caption, yesAction, () =>
        {
            Hide();
            covered?.Invoke();
        }, yesLabel, noLabel);
    }

    public void ShowBuyGun(string title, string caption, Action? yesAction, Action? noAction, ItemConfig itemConfig) =>
        Show(QMessageType.BuyGun, title, caption, yesAction, noAction, null, itemConfig: itemConfig);

    public void Show(QMessageType type, string title, string caption, Action? yesAction, Action? noAction, Action? triAction,
        ItemInfoShow itemInfoShow = default, int priceQuestion = 0, int priceTypeQuestion = -1, int idGun = 0,
        bool isShowLoading = false, string warningLabel = "", string txtYes = "", string txtNo = "", string txtBack = "",
        string txtOk = "", string spriteNameItem = "", string itemtype = "", float boxZoomWidth = 1, float boxZoomHeight = 1,
        ItemConfig? itemConfig = null)
    {
        showAgain = () => Show(type, title, caption, yesAction, noAction, triAction, itemInfoShow, priceQuestion, priceTypeQuestion, idGun,
            isShowLoading, warningLabel, txtYes, txtNo, txtBack, txtOk, spriteNameItem, itemtype, boxZoomWidth, boxZoomHeight, itemConfig);
        if (!isMessageBoxShowing)
            SoundManager.instance.PlayAudio2D(EffectID.Slide);
        isMessageBoxShowing = true;
        Trace.Event("message", $"type={type} title=\"{title}\"");
        mainUI.SetActiveWithChildren(true);
        Transform.LocalPosition = new Vector3(0, 0, Transform.LocalPosition.Z);
        goLoading.SetActive(isShowLoading);
        lbWarningText.SceneObject.SetActive(warningLabel != "");
        lbWarningText.Text = warningLabel;
        ShowGroups(type);
        txtCaption.Text = Caption = caption;
        SetSize(new Vector2(boxZoomWidth, boxZoomHeight), !itemInfoShow.isShow && type is QMessageType.Information
            or QMessageType.Question or QMessageType.QuestionBuyWithPrice_Simple or QMessageType.OKBtnOnly or QMessageType.Blank or QMessageType.ExitGame);
        FillGroup(type, caption, idGun, spriteNameItem, itemtype, itemConfig);
        FillItem(itemInfoShow, caption);
        (YesAction, NoAction, TriAction) = (yesAction, noAction, triAction);
        txtTitle.Text = title;
        Label(yesLabels, txtYes, "YES");
        ShowPriceOnYes(priceTypeQuestion, priceQuestion);
        Label(noLabels, txtNo, "NO");
        Label(backLabels, txtBack, "BACK");
        Label(okLabels, txtOk, "OK");
    }

    /// <summary>The yes to a purchase names its price.</summary>
    void ShowPriceOnYes(int priceType, int price)
    {
        var yes = yesLabels[0];
        (yes.Kind, yes.Price) = (PriceType)priceType switch
        {
            PriceType.PriceTypePay => (ButtonKind.Gold, QUtil.GetStringFormatNum(price)),
            PriceType.PriceTypeGame => (ButtonKind.Cash, QUtil.GetStringFormatNum(price)),
            _ => (ButtonKind.Go, ""),
        };
    }

    static void Label(List<TagButton> buttons, string text, string usual)
    {
        string shown = QUtil.GetString(text != "" ? text : usual, true);
        foreach (var button in buttons)
            button.Text = shown;
    }

    /// <summary>All sizes follow from the background: what stands at its edges is anchored there. A box with a text alone is as high as that.</summary>
    void SetSize(Vector2 zoom, bool hasTextAlone)
    {
        unzoomed ??= background.Size;
        background.Size = unzoomed.Value * zoom;
        if (!hasTextAlone)
            return;
        txtCaption.Width = background.Width - 2 * Margin;
        background.Height = txtCaption.Height + RoomAroundText;
    }

    void ShowGroups(QMessageType type)
    {
        btnBack.SetActive(type == QMessageType.Information);
        GroupYesNo.SetActive(type is QMessageType.Question or QMessageType.QuestionBuyWithPrice
            or QMessageType.QuestionBuyWithPrice_Simple or QMessageType.CustomRateApp);
        GroupOK.SetActive(type == QMessageType.OKBtnOnly);
        GroupExitGame.SetActive(type == QMessageType.ExitGame);
        GroupPrice.SetActive(type == QMessageType.QuestionBuyWithPrice);
        GroupCustomOfferWall.SetActive(type == QMessageType.CustomOfferWall);
        GroupCustomRateApp.SetActive(type == QMessageType.CustomRateApp);
        GroupGetReward.SetActive(type == QMessageType.GetReward);
        GroupGDPRQuestion.SetActive(type == QMessageType.GDPRQuestion);
        GroupGDPROKOnly.SetActive(type == QMessageType.GDPROKOnly);
        GroupBuyGun.SetActive(type == QMessageType.BuyGun);
    }

    public void Hide()
    {
        isMessageBoxShowing = false;
        Transform.LocalPosition = new Vector3(0, HiddenHeight, Transform.LocalPosition.Z);
        mainUI.SetActiveWithChildren(false);
        Hidden?.Invoke();
    }

    [Message]
    public void OnBtnBack()
    {
        if (YesAction != null)
            YesAction();
        else
            Hide();
    }

    [Message] public void OnBtnBackOnly() => Hide();
    [Message] public void OnBtnOK() => YesAction?.Invoke();
    [Message] public void OnBtnYes() => YesAction?.Invoke();
    [Message] public void OnBtnNo() => NoAction?.Invoke();
    [Message] public void OnBtnTri() => TriAction?.Invoke();
}
