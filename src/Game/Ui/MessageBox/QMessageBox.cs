using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The only message box, for messages, questions, prices and rewards. There is no queue: a new message replaces the current
/// one. The buttons only call the actions they were given; an action closes the box with <see cref="Hide"/>.
/// </summary>
public sealed partial class QMessageBox : Component
{
    /// <summary>Position of a hidden box, far above the screen, where it blocks nothing.</summary>
    const float HiddenHeight = 99999;

    /// <summary>Space in units: on each side of the text, and above and below it together.</summary>
    const float Margin = 28, TextPadding = 166;

    public SceneObject mainUI;
    public Widget background;
    public Tag txtTitle;
    public Label txtCaption, txtGDPRPolicy, lbWarningText;
    public SceneObject btnBack, GroupYesNo, GroupOK, GroupCustomOfferWall, GroupExitGame, GroupCustomRateApp, GroupGetReward,
        GroupGDPRQuestion, GroupGDPROKOnly, GroupBuyGun, GroupPrice, goLoading;
    /// <summary>All yes, no, back and OK buttons. The caller can change their labels.</summary>
    public List<TagButton> yesLabels = [], noLabels = [], backLabels = [], okLabels = [];

    [Runtime] public bool isMessageBoxShowing;

    /// <summary>The current text.</summary>
    public string Caption { get; private set; } = "";

    /// <summary>Actions of the current message: for yes, OK and back; for no; and for a third button.</summary>
    public event Action? YesAction, NoAction, TriAction;

    /// <summary>Raised when the box has closed.</summary>
    public event Action? Hidden;

    /// <summary>Size of the background in the template; null until the first message.</summary>
    Vector2? originalSize;

    /// <summary>Shows the current message again with all its parameters.</summary>
    Action? showAgain;

    public static QMessageBox instance => Screens.qMessageBox;

    /// <summary>Called once, when the box is created. It stays open if it already reports a damaged save.</summary>
    public void Init()
    {
        if (!Game.isLoadData || Game.isDataLoadOK)
            Hide();
        isMessageBoxShowing = false;
    }

    public void Show(QMessageType type, string title, string caption, Action? yesAction, Action? noAction,
        bool isShowLoading = false, string warningText = "") =>
        Show(type, title, caption, yesAction, noAction, noAction, isShowLoading: isShowLoading, warningLabel: warningText);

    public void ShowFreeGold(QMessageType type, string title, string caption, Action? yesAction, Action? noAction, Action? thirdAction,
        bool isShowLoading = false, string warningText = "") =>
        Show(type, title, caption, yesAction, noAction, thirdAction, isShowLoading: isShowLoading, warningLabel: warningText);

    public void ShowCustom(QMessageType type, string title, string caption, Action? yesAction, Action? noAction, string yesLabel, string noLabel) =>
        Show(type, title, caption, yesAction, noAction, noAction, txtYes: yesLabel, txtNo: noLabel);

    public void ShowGDPR(QMessageType type, string title, string caption, Action? yesAction, Action? noAction, Action? thirdAction,
        float zoomWidth, float zoomHeight) =>
        Show(type, title, caption, yesAction, noAction, thirdAction, boxZoomWidth: zoomWidth, boxZoomHeight: zoomHeight);

    /// <summary>Shows a message. Its only button closes the box, and then calls the action.</summary>
    public void ShowNotice(string text, Action? onClose = null) => ShowNotice(QUtil.GetString(TextId.Notice), text, onClose);

    /// <summary>Shows why something is not possible. There is only a back button.</summary>
    public void Refuse(string reason) => Show(QMessageType.Information, QUtil.GetString(TextId.Notice), reason, null, null);

    public void ShowNotEnoughMoney(Action? onClose = null) => ShowNotice(QUtil.GetString(TextId.Warning), QUtil.GetString(TextId.CannotAfford), onClose);

    public void ShowNotice(string title, string text, Action? onClose) => Show(QMessageType.OKBtnOnly, title, text, () =>
    {
        Hide();
        onClose?.Invoke();
    }, null);

    /// <summary>Asks the player to wait. There is no button: the caller closes the box.</summary>
    public void ShowPleaseWait(bool isShowLoading = false) =>
        Show(QMessageType.Blank, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.PleaseWait), null, null, isShowLoading);

    /// <summary>
    /// Asks before something is lost, and highlights the button that cancels. Cancelling shows the
    /// previous message again, if it was still open.
    /// </summary>
    public void ConfirmLoss(string title, string caption, Action yesAction, string yesLabel = "", string noLabel = "")
    {
        var showPrevious = isMessageBoxShowing && Caption != caption ? showAgain : null;
        ShowCustom(QMessageType.ExitGame, title, caption, yesAction, () =>
        {
            Hide();
            showPrevious?.Invoke();
        }, yesLabel, noLabel);
    }

    public void ShowBuyGun(string title, string caption, Action? yesAction, Action? noAction, ItemConfig itemConfig) =>
        Show(QMessageType.BuyGun, title, caption, yesAction, noAction, null, itemConfig: itemConfig);

    /// <summary>Shows a message of any type. All other methods lead here.</summary>
    /// <param name="itemInfoShow">An item that is shown with the text.</param>
    /// <param name="priceQuestion">The price on the yes button, if there is a price type.</param>
    /// <param name="priceTypeQuestion">A <see cref="PriceType"/>; -1 for no price.</param>
    /// <param name="txtYes">Label of the yes button. Empty labels show their default text.</param>
    /// <param name="boxZoomWidth">Factor on the usual width of the box.</param>
    public void Show(QMessageType type, string title, string caption, Action? yesAction, Action? noAction, Action? thirdAction,
        ItemInfoShow itemInfoShow = default, int priceQuestion = 0, int priceTypeQuestion = -1, int idGun = 0,
        bool isShowLoading = false, string warningLabel = "", string txtYes = "", string txtNo = "", string txtBack = "",
        string txtOk = "", string spriteNameItem = "", string itemtype = "", float boxZoomWidth = 1, float boxZoomHeight = 1,
        ItemConfig? itemConfig = null)
    {
        showAgain = () => Show(type, title, caption, yesAction, noAction, thirdAction, itemInfoShow, priceQuestion, priceTypeQuestion, idGun,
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
        bool hasOnlyText = !itemInfoShow.isShow && type is QMessageType.Information or QMessageType.Question
            or QMessageType.QuestionBuyWithPrice_Simple or QMessageType.OKBtnOnly or QMessageType.Blank or QMessageType.ExitGame;
        SetSize(new Vector2(boxZoomWidth, boxZoomHeight), hasOnlyText);
        FillGroup(type, caption, idGun, spriteNameItem, itemtype, itemConfig);
        FillItem(itemInfoShow, caption);
        (YesAction, NoAction, TriAction) = (yesAction, noAction, thirdAction);
        txtTitle.Text = title;
        SetLabels(yesLabels, txtYes, "YES");
        ShowPriceOnYes(priceTypeQuestion, priceQuestion);
        SetLabels(noLabels, txtNo, "NO");
        SetLabels(backLabels, txtBack, "BACK");
        SetLabels(okLabels, txtOk, "OK");
    }

    /// <summary>Shows the price on the yes button of a purchase.</summary>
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

    static void SetLabels(List<TagButton> buttons, string text, string defaultText)
    {
        string shown = QUtil.GetString(text != "" ? text : defaultText, forceLang: true);
        foreach (var button in buttons)
            button.Text = shown;
    }

    /// <summary>
    /// Sets the size of the background, to whose edges everything else is anchored. The height of a
    /// box with only a text depends on that text.
    /// </summary>
    void SetSize(Vector2 zoom, bool hasOnlyText)
    {
        originalSize ??= background.Size;
        background.Size = originalSize.Value * zoom;
        if (!hasOnlyText)
            return;
        txtCaption.Width = background.Width - 2 * Margin;
        background.Height = txtCaption.Height + TextPadding;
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
