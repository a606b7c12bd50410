using Morvane.Engine;

namespace QProject;

// Waiting times and time limits. They are corrected if the clock was wrong. Otherwise, players whose clock was once months
// ahead would have to wait for months.
public sealed partial class QSystem
{
    /// <summary>Corrects all times that were stored with a wrong clock, before the map is shown.</summary>
    internal void CorrectTimestamps()
    {
        var (data, tables) = (userData, Tables);
        long now = Clock.LocalNow.Ticks, nowSecond = QUtil.GetNumberOfSecondsFromMilestone();
        data.timeSaleEnd = Math.Min(data.timeSaleEnd, nowSecond + DataPlayerDefault.Default_SaleInSeconds);
        data.timeSaleBoostEnd = Math.Min(data.timeSaleBoostEnd, nowSecond + DataPlayerDefault.Default_SaleInSeconds);
        ClampToNow(ref data.lastTimeOpenPromoPack);
        ClampToNow(ref data.lastTimeWaitPromoPack);
        ClampToNow(ref data.lastTimeOpenSpecialCashPack);
        ClampToNow(ref data.DateTriggerMission);

        foreach (var box in data.lootboxs.OfType<LootBox>())
            box.TimeOpen = QUtil.CorrectDueTime(box.TimeOpen, now, LootBoxManager.GetLootBoxTimeWaitingByType(box.Type) * TimeSpan.TicksPerMinute);

        int piggyBankDays = tables.configPiggyBankInfo.GetPiggyBankInfoByLevel(data.piggyBank_PigLevel)?.ShowingDayDistance ?? 0;
        CorrectStart(ref data.piggyBank_BuyingTime, piggyBankDays * TimeSpan.TicksPerDay);
        CorrectStart(ref data.firstStartTime, DataPlayerDefault.CHALLENGEMODE_UNLOCK_NUMOFDAY * TimeSpan.TicksPerDay);
        data.dayHaveBonusMission = (int)QUtil.CorrectStartTime(data.dayHaveBonusMission, QUtil.GetNumberOfDayFromMilestone(), 1);
        foreach (int gun in data.inventoryOverHeat.Keys)
            data.inventoryOverHeat[gun] = SavedText.Format(GetTimeCool(gun));
        CorrectDailyPacks();
        CorrectFreeCrates();

        // An offer or a loan that seems to start in the future starts now. It does not end,
        // because clocks are also set back by minutes.
        void ClampToNow(ref long start) => start = Math.Min(start, now);

        void CorrectStart(ref long start, long duration) => start = QUtil.CorrectStartTime(start, now, duration);
    }

    void CorrectDailyPacks()
    {
        foreach (var (product, last) in userData.localTimeLastDailyPacks)
            userData.localTimeLastDailyPacks[product] = QUtil.CorrectStartTime(last, Clock.LocalNow.ToFileTime(), TimeSpan.TicksPerDay);
        foreach (var (product, bought) in userData.serverTimeStartDailyPacks)
            if (Tables.configBasicGamePack.GetConfigByPaymentIdx((short)product) is { } pack)
                userData.serverTimeStartDailyPacks[product] = QUtil.CorrectStartTime(bought, Server.lServerTime, pack.paymentParam * TimeSpan.TicksPerDay);
    }

    /// <summary>Corrects the times of the crossbow trial's free crates, which use the server's clock.</summary>
    void CorrectFreeCrates()
    {
        foreach (var progress in userData.crossbowminieventdata)
            foreach (var box in Tables.configForm3GachaBox)
                if (progress.timenextfree?.TryGetValue(box.BoxType, out long next) == true)
                    progress.timenextfree[box.BoxType] = QUtil.CorrectDueTime(next, Server.lServerTime, MiniEventStoreData.GetFreeOpeningTicks(box));
    }
}
