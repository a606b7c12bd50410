using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A gift for each day on which the game is opened. Days that were missed neither advance the cycle nor begin it anew. It belongs
/// to the player from the moment it shows: whoever closes the game before taking it finds it paid.
/// </summary>
public sealed class DailyBonusGui : Component
{
    /// <summary>The name under which the gift is promised.</summary>
    public const string Source = "daily bonus";

    /// <summary>The cell of the first day.</summary>
    public ItemDailyBonus item1;

    /// <summary>Days after which the gifts repeat.</summary>
    public int countGift = 5;

    /// <summary>The days, and afterwards what was in today's gift.</summary>
    public SceneObject goDialogInfo, goDialogOk;

    /// <summary>How many things, or how much gold, was in it.</summary>
    public Label num2, num3;
    public Sprite iconItemGot;
    public Label nameItemGot;

    [Runtime] public List<ItemDailyBonus> listItem = [];
    [Runtime] public bool isGiveGift;

    /// <summary>Which day of the cycle it is, from 1.</summary>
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
        BeginDay();
        // The day and its gift are written together: neither is lost, and neither comes twice.
        Game.Promise(Source, listItem.Where(item => item.config?.day == curGiftIndex).Select(item => item.Gift).OfType<Reward>());
    }

    /// <summary>Notes that the player is here today. False when that was known.</summary>
    static bool CountDay(int today)
    {
        if (today < Game.dayFirstGetGift)
            Game.dayFirstGetGift = today;
        if (today < Game.countLastDayGift)
            Game.countLastDayGift = 0;              // the clock went back
        if (Game.dayFirstGetGift == 0)
            (Game.dayFirstGetGift, Game.isFirstDailyQuest) = (today, true);
        int last = Game.countLastDayGift;
        if (last == today)
            return false;
        if (last != 0 && today > last + 1)
            Game.dayFirstGetGift += today - last - 1;
        Game.countLastDayGift = today;
        return true;
    }

    /// <summary>Everything that a new day brings.</summary>
    static void BeginDay()
    {
        if (!Game.isFirstDailyQuest || Record.dailyQuestData.Count == 0)
            Game.dailyQuestManager.OrNull()?.Init(true);
        if (Game.lazyEventController.OrNull()?.isValidEventTime() == true)       // what was done in one that is over is still to be paid
            Game.eventQuestManager.OrNull()?.Init(true);
        EventGunTrial.BeginDay();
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
                ShowGot(item.config!);
        goDialogInfo.SetActive(false);
        goDialogOk.SetActive(true);
    }

    void ShowGot(DailyBonusConfig gift)
    {
        string amount = gift.num.ToString(CultureInfo.InvariantCulture);
        bool isGold = gift.type == 1;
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
