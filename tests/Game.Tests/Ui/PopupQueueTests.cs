using Morvane.Engine;
using QProject;
using Xunit;
using static QProject.PopupController;

namespace Morvane.Game.Tests.Ui;

/// <summary>The map's dialogs open one after the other, whatever requested them and when.</summary>
public class PopupQueueTests : PlayTest
{
    static readonly List<string> opened = [];

    static float lastChange;

    static bool Push(POPUP_NAME name, string label, POPUP_TYPE type = POPUP_TYPE.CONTROLLER, DISPLAY_TYPE display = DISPLAY_TYPE.WORLDMAP,
        float delay = 0, params object[] parameters)
    {
        lastChange = Clock.Time;
        Instance!.Push(_ => opened.Add(label), name, type, display, parameters, delay);
        return true;
    }

    /// <summary>Closes the open dialogs until no further ones open.</summary>
    static bool CloseAll()
    {
        const float QuietSeconds = 1;
        if (Instance!.CurPopup != null)
        {
            Instance.Pop();
            lastChange = Clock.Time;
        }
        return Clock.Time > lastChange + QuietSeconds;
    }

    public PopupQueueTests() => opened.Clear();

    [Fact]
    public void The_most_urgent_dialog_opens_first_and_only_one_at_a_time()
    {
        PlayOnMap(3000,
            () => Push(POPUP_NAME.DAILYPACK, "pack") && Push(POPUP_NAME.DAILYREWARD, "reward") && Push(POPUP_NAME.UNKNOWN, "nothing"),
            () => opened.Count > 0,
            () => Push(POPUP_NAME.ASKTOSYNCDATA, "question") && Push(POPUP_NAME.UPLOADFAIL, "anywhere", display: DISPLAY_TYPE.ANYWHERE),
            () => opened.Count == 1,
            CloseAll);
        Assert.Equal(["reward", "anywhere", "question", "pack"], opened);
    }

    [Fact]
    public void A_dialog_for_the_map_waits_until_its_windows_are_closed()
    {
        float closeTime = 0;
        PlayOnMap(3000,
            () => Click("WorldMap/MainMenu/Buttons/Options"),
            () => Push(POPUP_NAME.NEWFEATURE, "card", delay: 0.75f),
            () => Clock.Time > (closeTime = closeTime == 0 ? Clock.Time + 2 : closeTime),
            () => opened.Count == 0 && Click("Options(Clone)/All/Box/Cancel"),
            () => opened.Count > 0);
        Assert.InRange(Clock.Time - closeTime, 0.75f, 1.2f);
    }

    [Fact]
    public void Closing_a_dialog_twice_does_not_remove_the_next_one()
    {
        PlayOnMap(3000,
            () => Push(POPUP_NAME.GAMERATING, "box") && Push(POPUP_NAME.UPGRADEGUN, "next"),
            () => opened.Count == 1,
            () => { Instance!.Pop(); return true; },
            () => { Instance!.Pop(); return true; },
            () => opened.Count == 2,
            () => Clock.Time > 0 && Instance!.HavePopup(POPUP_NAME.UPGRADEGUN));
        Assert.Equal(POPUP_NAME.UPGRADEGUN, Instance!.CurPopup?.PopupName);
    }

    [Fact]
    public void After_several_defeats_a_cheaper_gun_is_offered()
    {
        PlayOnMap(3000,
            () => Do(() => (Game.countLoseToSale, Record.HaveTrialMissionInDay, Record.level) = (5, 1, 9)),
            () => Do(Screens.bigMap!.Refresh),
            () => Instance!.CurPopup?.PopupName == POPUP_NAME.SALEOFFGUN && Game.IsGunSale(Game.idGunSale));
        Assert.False(Game.IsItemUnlockWithCash(Tables.configItem.GetConfigByID(Game.idGunSale)));
    }

    [Fact]
    public void The_starter_pack_takes_precedence_over_special_offers()
    {
        PlayOnMap(3000,
            () => Do(() =>
            {
                var server = ServerConfigManager.instance;
                (server.hasSpecialOfferFromServer, server.beginSpecialOfferTimer, server.specialOfferRemainTimeInMilliseconds) =
                    (true, Clock.LocalNow, 7_200_000);
                (Record.isShowingPromoPack, Record.curPromo, Record.lastTimeOpenPromoPack) = (true, 0, Clock.LocalNow.Ticks);
                (Record.curIndexMission, Game.isFirstTimeWorldMap) = (5, true);
                Screens.bigMap!.Show();
            }),
            () => Instance!.CurPopup is { IsPack: true });
        Assert.Equal(POPUP_NAME.STARTERPACK, Instance!.CurPopup!.PopupName);
    }

    [Fact]
    public void Of_two_queued_packs_the_cheaper_stays_and_an_open_one_is_never_replaced()
    {
        int offer = 0;
        object[] GetPackParameters(int index) => [RecommendPackMng.TYPE.PERMANENT, offer, index];
        PlayOnMap(3000,
            () =>
            {
                var packs = RecommendPackMng.GetConfigRecommendSet(RecommendPackMng.TYPE.PERMANENT)!.Packs.records.GroupBy(pack => (int)pack.promoType)
                    .First(group => group.Select(pack => pack.price).Distinct().Count() > 1).ToArray();
                offer = packs[0].promoType;
                var byPrice = Enumerable.Range(0, packs.Length).OrderBy(index => packs[index].price).ToArray();
                return Push(POPUP_NAME.STARTERPACK, "expensive", parameters: GetPackParameters(byPrice[^1]))
                    && Push(POPUP_NAME.STARTERPACK, "cheap", parameters: GetPackParameters(byPrice[0]))
                    && Push(POPUP_NAME.SPECIALOFFER, "other kind");
            },
            () => opened.Count == 1,
            () => Push(POPUP_NAME.STARTERPACK, "cheapest", parameters: GetPackParameters(0)),
            () => Instance!.CurPopup != null);
        Assert.Equal("cheap", opened[0]);
        Assert.DoesNotContain("expensive", opened);
        Assert.DoesNotContain("other kind", opened);
    }
}
