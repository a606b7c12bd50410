using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The crate event: the player spends tokens on two kinds of crates. Each has a progress bar with a big win at its end.
/// </summary>
public sealed partial class HalloweenEvent : Component
{
    const string BigWinFormat = "[29EB73]{0}[-]", BiggerWinFormat = "[FAFA77]{0}[-]";

    public SceneObject goContent, goInfo;
    public Label lbEventItem, lbEventTime, lbEventNameInfo, lbInfo;
    public Label lbSilverPrice, lbGoldenPrice, lbSilverDes, lbGoldenDes, lbprogressSilver, lbprogressGolden;
    public ProgressBar progressSilver, progressGolden;

    /// <summary>The crates, indexed by <see cref="LazyEventCrate"/>.</summary>
    Crate[] crates;

    /// <summary>Whether a crate is being opened, or its full bar drains. Nothing else can start then.</summary>
    bool IsPlayEffect => Array.Exists(crates, static crate => crate.IsOpening || crate.IsDraining);

    public void Init()
    {
        crates = [new(LazyEventCrate.CHEAP, progressSilver, lbprogressSilver), new(LazyEventCrate.EPIC, progressGolden, lbprogressGolden)];
        Game.LazyEventTokensChange += UpdatePumpkin;
    }

    public void ShowEvent()
    {
        Screens.ShowShow(goContent);
        goInfo.SetActive(false);
        UpdatePumpkin();
        foreach (var crate in crates)
            crate.Show();
        lbEventNameInfo.Text = QUtil.GetString(TextId.EventName);
        string bigWin = QUtil.GetString(TextId.OneBigWin);
        lbSilverDes.Text = QUtil.ParseString(TextId.CratesPerBigWin, crates[0].OpeningsPerBigWin,
            string.Format(CultureInfo.InvariantCulture, BigWinFormat, bigWin));
        lbGoldenDes.Text = QUtil.ParseString(TextId.CratesPerBigWin, crates[1].OpeningsPerBigWin,
            string.Format(CultureInfo.InvariantCulture, BiggerWinFormat, bigWin));
        lbInfo.Text = $"{QUtil.GetString(TextId.EventRulesTitle)}\n{QUtil.GetString(TextId.CrateEventRules1)}\n\n"
            + $"{QUtil.GetString(TextId.CrateEventRules2)}\n{QUtil.GetString(TextId.CrateEventRules3)}";
    }

    void UpdatePumpkin()
    {
        lbEventItem.Text = QUtil.GetStringFormatNum(Game.lazyEventTokens);
        ShowPrice(lbSilverPrice, LiveEvents.GetTokensCost(LazyEventCrate.CHEAP));
        ShowPrice(lbGoldenPrice, LiveEvents.GetTokensCost(LazyEventCrate.EPIC));
    }

    static void ShowPrice(Label label, int price)
    {
        label.Text = QUtil.GetStringFormatNum(price);
        label.Color = price > Game.lazyEventTokens ? Palette.BloodPrint : Palette.Print;
    }

    [Message]
    public void Hide()
    {
        if (IsPlayEffect)
            return;
        Screens.HideHide(goContent);
        Game.subMapState = SubMapState.MAP_STATE_NONE;
        GuiManager.FindMap()?.waitingbackfromquest = false;
        Game.ShowRatingIfDue();
    }

    [Message]
    public void ShowInfo()
    {
        if (!IsPlayEffect)
            goInfo.SetActive(true);
    }

    [Message] public void HideInfo() => goInfo.SetActive(false);

    [Message]
    public void GotoHalloweenQuest()
    {
        if (IsPlayEffect)
            return;
        Hide();
        Screens.guiQuest.ShowQuest(GuiQuestEvent.QuestSubTab.Event);
    }

    protected override void OnFrame()
    {
        if (!goContent.ActiveInHierarchy)
            return;
        foreach (var crate in crates)
            crate.Move(this);
        Server.ShowEventTime(lbEventTime);
    }
}
