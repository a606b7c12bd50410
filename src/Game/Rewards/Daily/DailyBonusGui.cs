using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A gift for each day on which the game is opened. Missed days neither advance nor restart the cycle. The gift belongs to
/// the player as soon as it is shown: if the player closes the game without accepting it, it is paid at the next start.
/// </summary>
public sealed class DailyBonusGui : Component
{
    /// <summary>Source of the pending reward with the gift.</summary>
    public const string Source = "daily bonus";

    /// <summary>The cell of the first day.</summary>
    public ItemDailyBonus item1;

    /// <summary>Days after which the gifts repeat.</summary>
    public int countGift = 5;

    /// <summary>The view of all days.</summary>
    public SceneObject goDialogInfo;

    /// <summary>The view of today's gift after it was accepted.</summary>
    public SceneObject goDialogOk;

    /// <summary>Number of items in the accepted gift; empty for gold.</summary>
    public Label num2;

    /// <summary>Amount of gold in the accepted gift; empty for items.</summary>
    public Label num3;
    public Sprite iconItemGot;
    public Label nameItemGot;

    [Runtime] public List<ItemDailyBonus> listItem = [];

    /// <summary>Whether the last call of <see cref="ShowMe"/> had a gift to show.</summary>
    [Runtime] public bool isGiveGift;

    /// <summary>The current day of the cycle, from 1.</summary>
    [Runtime] public int curGiftIndex;

    public void Init()
    {
        if (Tables.configDailyBonus.GetConfigByDay(1) is { } first)
            item1.Init(first, this);
    }

    public void ShowMe(DateTime realDateTime)
    {
        int today = QUtil.GetNumberOfDayFromMilestoneFMaster(realDateTime);
        isGiveGift = today >= 0 && CountDay(today);
        if (!isGiveGift)
        {
            PopupController.Instance?.Pop();
            return;
        }
        curGiftIndex = Math.Abs(Game.countLastDayGift - Game.dayFirstGetGift) % countGift + 1;
        foreach (var item in listItem)
            item.Refresh(curGiftIndex);
        SceneObject.SetActiveWithChildren(true);
        goDialogOk.SetActive(false);
        StartDay();
        // The day and its gift are saved together, so that the gift can neither be lost nor be paid twice.
        Game.SavePendingReward(Source, listItem.Where(item => item.config?.day == curGiftIndex).Select(item => item.Gift).OfType<Reward>());
    }

    /// <summary>Counts today as a day on which the game was opened. Returns false if it was already counted.</summary>
    static bool CountDay(int today)
    {
        if (today < Game.dayFirstGetGift)
            Game.dayFirstGetGift = today;
        if (today < Game.countLastDayGift)
            Game.countLastDayGift = 0;              // the clock was set back
        if (Game.dayFirstGetGift == 0)
            (Game.dayFirstGetGift, Game.isFirstDailyQuest) = (today, true);
        int last = Game.countLastDayGift;
        if (last == today)
            return false;
        if (last != 0 && today > last + 1)
            Game.dayFirstGetGift += today - last - 1;              // leaves out the missed days
        Game.countLastDayGift = today;
        return true;
    }

    /// <summary>Resets everything that starts again each day.</summary>
    static void StartDay()
    {
        if (!Game.isFirstDailyQuest || Record.dailyQuestData.Count == 0)
            Game.dailyQuestManager.OrNull()?.Init(force: true);
        if (Game.lazyEventController.OrNull()?.isValidEventTime() == true)       // quests of a past event must still be paid
            Game.eventQuestManager.OrNull()?.Init(force: true);
        EventGunTrial.StartDay();
        Game.SetFreeSpinInNewDay(Game.isFirstDailyQuest);
        Game.SetFreeVideoWatched(0);
        AdsManager.ReSetNewDay();
        Record.RemainTimeOfPlayEndless = 1;
        Game.RefreshEndlessWaveReward();
        Game.ResetTimeChallengeForLogger();
        if (GuiManager.FindMap() is not { } map)
            return;
        map.isOpenningDailyPack = true;
        map.mainMenu.SetActive(false);
    }

    [Message]
    void BtnAcceptClick()
    {
        foreach (var item in listItem)
            if (item.GiveGiftAtDay(curGiftIndex))
                ShowReceivedGift(item.config!);
        goDialogInfo.SetActive(false);
        goDialogOk.SetActive(true);
    }

    void ShowReceivedGift(DailyBonusConfig gift)
    {
        string amount = gift.num.ToString(CultureInfo.InvariantCulture);
        bool isGold = gift.type == ItemDailyBonus.Gold;
        num2.Text = isGold ? "" : amount;
        num3.Text = isGold ? amount : "";
        int name = isGold ? 0 : Tables.configBasicGamePack.GetConfigByTypeA(gift.type)?.idText ?? 0;
        nameItemGot.Text = name == 0 ? "" : QUtil.GetString(name);
        iconItemGot.SpriteName = gift.icon;
    }

    [Message]
    void BtnBackClick() => Screens.Hide(Screens.dailyBonusGuiController);

    public void HideMe()
    {
        SceneObject.SetActive(false);
        if (GuiManager.FindMap() is { } map)
        {
            map.isOpenningDailyPack = false;
            map.mainMenu.SetActive(true);
        }
        PopupController.Instance?.Pop();
    }
}
