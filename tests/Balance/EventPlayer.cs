using DataNetworkTransfer;
using Morvane.Engine;
using QProject;

namespace Morvane.Balance;

/// <summary>
/// Lets the automatic player take part in the live event of the day. Every other
/// battle is one of the event's, if it has any.
/// </summary>
sealed class EventPlayer
{
    const int GachaWeek = 3;

    /// <summary>Seconds on the map after which an idle automatic player looks for its next action again.</summary>
    const float IdleSeconds = 10;

    int eventBattles, battles, bestHunt;
    float nextLookTime;
    bool wasOnMap;

    static EventGunTrial Trial => Screens.eventGunTrial;

    static bool IsMapReady => Game is { gameCurState: GameState.GAME_STATE_MAP, gameNextState: GameState.GAME_STATE_MAP, autoPlay.isAutoProcessMission: true }
        && LoadingManager.instance.IsFinished() && Clock.Frame > ControlMap2D.countFrameClick && !QTutorialManager.isTutorialPlay
        && (ShopDriver.IsMapFree || Game.subMapState == SubMapState.MAP_STATE_MONKEYEVENT);

    /// <summary>Called every frame.</summary>
    public void Update()
    {
        bool isOnMap = Game.gameCurState == GameState.GAME_STATE_MAP;
        battles += wasOnMap && !isOnMap ? 1 : 0;
        wasOnMap = isOnMap;
        bestHunt = Math.Max(bestHunt, Record.crossbowminieventdata.ElementAtOrDefault(1)?.token ?? 0);
        if (!isOnMap)
            nextLookTime = Clock.RealTime + IdleSeconds;
        else if (Clock.RealTime > nextLookTime)
        {
            nextLookTime += IdleSeconds;
            Game.autoPlay.CheckNewAction();
        }
        if (IsMapReady && eventBattles * 2 < battles && StartBattle())
            eventBattles++;
    }

    static bool StartBattle()
    {
        if (LiveEvents.isValidEventTimeAndDownloadDone() && EventStatics.EVENT_BOSS_CHALLENGE)
        {
            Record.frankensteinBattelId = LiveEvents.GetRandomBattleFrankenstein();
            Game.SelectMode(MissionType.Frankenstein);
            Game.FixedWrongEquipWeapon();
            Game.boostUsedInBattle = [];
            Screens.battleEquip.EnterBattle();
            return true;
        }
        if (!LiveEvents.isValidMonkeyEventTimeAndDownloadDone())
            return false;
        foreach (var info in EventStatics.miniEventInfos)
        {
            var week = (MiniEventWeek)info.week;
            if (info.week == GachaWeek || LiveEvents.GetMiniEventStatus(week) != MiniEventStatus.Active || LiveEvents.GetMiniEventUserData(week).ticket < 1)
                continue;
            Trial.ShowEventWeek(info.week);
            Trial.StartGame();
            if (Game.gameNextState == GameState.GAME_STATE_MAP)
                QMessageBox.instance.OnBtnOK();
            return true;
        }
        return false;
    }

    /// <summary>Claims all rewards that were reached, and returns a summary of the progress.</summary>
    public string ClaimRewards()
    {
        if (!LiveEvents.isValidEventTimeAndDownloadDone() && !LiveEvents.isValidMonkeyEventTimeAndDownloadDone() && !Screens.eventController.isActive())
            return "";
        if (LiveEvents.isValidMonkeyEventTimeAndDownloadDone())
            ClaimTrialRewards();
        foreach (var quest in Record.eventQuestData.ToList())
            Game.eventQuestManager!.Claim(quest);
        // Keeps the coins that do not pay for one of the better crates, to save up for them.
        int coins = Record.lazyEventTokens, keptCoins = EventStatics.Form == EventForm.FORM1 ? coins % LiveEvents.GetTokensCost(LazyEventCrate.EPIC) : 0;
        Record.lazyEventTokens -= keptCoins;
        LiveEvents.SaveUnclaimedRewards(LiveEvents.isValidEventTime());
        Record.lazyEventTokens += keptCoins;
        Game.PayPendingRewards();
        string eventDay = LocalServer.Current is { } liveEvent ? $"{liveEvent} day {(Clock.LocalNow - liveEvent.FirstDay).Days + 1}" : "";
        int eventItems = Record.eventItems.GetValueOrDefault(EventStatics.currentEventCodeName);
        string trialTokens = string.Join(',', Record.crossbowminieventdata.Select(static game => game.token));
        return $"{eventDay}: coins {coins} score {Record.lazyEventFrankensteinScore} gold crates {Record.GoldenBoxOpened} event items {eventItems}"
            + $" pieces {Game.GetCurrentSkinPiece("Crossbow 001", 0)} trial {trialTokens} best hunt {bestHunt}; missing: {string.Join(", ", ListMissing())}";
    }

    /// <summary>
    /// Returns the rewards on display that the player has not won yet. Each hunt starts at
    /// zero, so the best one of the day counts.
    /// </summary>
    IEnumerable<string> ListMissing()
    {
        foreach (var item in Screens.eventController.eventData?.requireList ?? [])
            if (!Record.eventItems.ContainsKey(item.vitualIDEventItem))
                yield return $"exchange for {item.numberEventItem}";
        if (LiveEvents.isValidMonkeyEventTimeAndDownloadDone())
        {
            foreach (var rank in Tables.configEventGunTrialItemRequiredForm1.GetListRank()
                .Where(static rank => Record.crossbowminieventdata[0].token < rank.ItemRequired))
                yield return $"targets {rank.ItemRequired}";
            foreach (var rank in Tables.configEventGunTrialItemRequiredForm2.GetListRank().Where(rank => bestHunt < rank.ItemRequired))
                yield return $"hunt {rank.ItemRequired}";
        }
        if (!LiveEvents.isValidEventTimeAndDownloadDone())
            yield break;
        foreach (var rank in LiveEvents.GetListRank().Where(static rank => !LiveEvents.IsClaimRewardRank(rank.RandId)))
            yield return $"rank {rank.RandName}";
        foreach (var rank in LiveEvents.GetFrankensteinRewardList().Where(static rank => !LiveEvents.IsClaimFrankensteinAtRank(rank.RankId)))
            yield return $"boss {rank.Score}";
        if (EventStatics.Form != EventForm.FORM1)
            yield break;
        foreach (var (gun, skin) in ((string, int)[])
            [(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId), (EventStatics.eventPayGun, EventStatics.eventPaySkinId)])
            if (!Game.HasSkin(gun, skin))
                yield return $"skin {skin} of {gun}";
        foreach (var quest in Record.eventQuestData.Where(static quest => !quest.IsClaimed))
            yield return quest.DescriptionWithProgress;
    }

    static void ClaimTrialRewards()
    {
        foreach (var week in Enum.GetValues<MiniEventWeek>()
            .Where(static week => week != MiniEventWeek.None && LiveEvents.GetMiniEventStatus(week) == MiniEventStatus.Active))
        {
            Trial.ShowEventWeek((int)week);
            foreach (var rank in Trial.GetComponentsInChildren<EventGunTrialItem>().Where(static rank => rank.IsClaimable))
                rank.OnClaimClick();
            while ((int)week == GachaWeek
                && Trial.gachaboxs.FirstOrDefault(static box => box.btnOpen is { SceneObject.ActiveSelf: true, Price: "" }
                    && !box.goTickets.ActiveSelf) is { } crate)
            {
                crate.OpenBoxClick();
                Game.PayPendingRewards();
                Trial.ShowEventWeek((int)week);
            }
        }
    }
}
