using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Base of dialogs that offer packs for real money: up to four lines of titles, the packs, and below them the remaining
/// time. Titles, packs and time appear one after the other, and the button to leave appears with the first pack.
/// </summary>
public abstract class OfferDialog : Component
{
    const float FirstDelaySeconds = 0.3f, PauseSeconds = 0.2f;

    /// <summary>Parent of everything visible. It shrinks when the dialog closes.</summary>
    public TweenScale goScale;

    public List<Label> titles = [];
    public SceneObject packsPos;
    public Label countDownTimeLbl;

    /// <summary>The line below the packs: the remaining time, a note about the payment, and the button to leave.</summary>
    public Widget foot;
    public Label lbMoney;
    public TagButton btnLater;
    public TweenScale promostitletween, timeendtween;
    public PromoPackObject prefabPack;

    long shownSecond = -1;

    /// <summary>Whether the dialog is shown, and not closing yet.</summary>
    public bool IsOpen { get; private set; }

    protected override void OnCreated()
    {
        goScale.Finished += HideDone;
        LoadingManager.instance.LoadingSceneStart += CloseOnSceneChange;
    }

    protected override void OnRemoved()
    {
        if (LoadingManager.IsInstanceValid())
            LoadingManager.instance.LoadingSceneStart -= CloseOnSceneChange;
    }

    void HideDone() => SceneObject.SetActive(IsOpen);

    /// <summary>Hides the dialog when the scene changes. The queue of dialogs handles this by itself.</summary>
    void CloseOnSceneChange()
    {
        IsOpen = false;
        SceneObject.SetActive(false);
    }

    protected void Open(RecommendRecord? offer)
    {
        IsOpen = true;
        SceneObject.SetActive(true);
        goScale.Enabled = false;
        goScale.Transform.LocalScale = Vector3.One;
        ShowTitles(offer);
        (countDownTimeLbl.Text, shownSecond) = ("", -1);
        packsPos.Transform.DestroyChildren();
    }

    void ShowTitles(RecommendRecord? offer)
    {
        (string, float, float, string, int)[] lines = offer == null ? [] :
        [
            (offer.title1, offer.posX1, offer.posY1, offer.color1, offer.size1), (offer.title2, offer.posX2, offer.posY2, offer.color2, offer.size2),
            (offer.title3, offer.posX3, offer.posY3, offer.color3, offer.size3), (offer.title4, offer.posX4, offer.posY4, offer.color4, offer.size4),
        ];
        for (int line = 0; line < titles.Count; line++)
        {
            var (text, x, y, colour, size) = line < lines.Length ? lines[line] : ("", 0, 0, "", 0);
            var title = titles[line];
            title.SceneObject.SetActive(text != "");
            if (text == "")
                continue;
            title.Text = QUtil.GetString(text);
            title.Transform.LocalPosition = new Vector3(x, y, 0);
            title.Color = QUtil.HexToColor(colour);
            title.FontSize = size;
        }
    }

    protected void AddPack(RecommendPackRecord pack, RecommendPackMng.TYPE type, Vector2 position, long lifeTime = 0)
    {
        var panel = prefabPack.SceneObject.Copy(packsPos.Transform).GetComponent<PromoPackObject>()!;
        panel.Transform.LocalPosition = new Vector3(position, 0);
        panel.InitInfo(pack, type, lifeTime);
        // An offer with a single pack often has the same title as the pack.
        panel.promoPackTitle.SceneObject.SetActive(panel.promoPackTitle.Text != titles[0].Text);
    }

    /// <summary>Makes the line below as wide as the packs.</summary>
    void ResizeFooter()
    {
        const float Gap = 12, Edge = 6, WidestButton = 200, ButtonFraction = 0.42f;
        float halfWidth = 0;
        foreach (var pack in packsPos.Transform)
            halfWidth = Math.Max(halfWidth, Math.Abs(pack.LocalPosition.X) + pack.SceneObject.GetComponent<Widget>()!.Width / 2);
        foot.Width = (halfWidth - Edge) * 2;
        btnLater.Width = Math.Min(WidestButton, foot.Width * ButtonFraction);
        lbMoney.Width = countDownTimeLbl.Width = foot.Width - btnLater.Width - Gap;
    }

    /// <summary>Animates titles, packs, the explanations on them, and the time, one after the other.</summary>
    protected void DialogPromoEffect()
    {
        ResizeFooter();
        float delay = GFramework.Utils.UpdateTweenerDelay(promostitletween, FirstDelaySeconds, PauseSeconds);
        GFramework.Utils.UpdateTweenerDelay(foot.GetComponent<TweenAlpha>()!, delay, PauseSeconds, updatedelay: false);
        foreach (var pack in packsPos.Transform)
        {
            var scale = pack.GetComponent<TweenScale>()!;
            scale.From = Vector3.UnitZ;
            GFramework.Utils.UpdateTweenerDelay(scale, delay, PauseSeconds, updatedelay: false);
            delay = GFramework.Utils.UpdateTweenerDelay(pack.GetComponent<TweenRotation>()!, delay, PauseSeconds);
        }
        foreach (var pack in packsPos.Transform)
            delay = pack.GetComponent<PromoPackObject>()!.UpdateTweenDelay(delay, PauseSeconds);
        GFramework.Utils.UpdateTweenerDelay(timeendtween, delay, PauseSeconds);
    }

    /// <param name="ticks">Nothing is shown below 1.</param>
    protected void ShowTimeLeft(long ticks)
    {
        long second = Math.Max(0, ticks / TimeSpan.TicksPerSecond);
        if (second == shownSecond)
            return;
        shownSecond = second;
        countDownTimeLbl.Text = ticks < 1 ? "" : $"{QUtil.GetString(TextId.TimeLeftCaption)} {QUtil.TimeToString(ticks)}";
    }

    [Message] public void BtnLater() => HideMe();

    /// <summary>Closes the dialog, if it is open, and lets the queue open the next one.</summary>
    public virtual void HideMe()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        goScale.Replay();
        PopupController.Instance?.Pop();
    }
}
