using Morvane.Engine;

namespace QProject;

/// <summary>
/// What the player waits for by the clock, and what is there for a while. Nobody waits for months because the clock was once ahead by them.
/// </summary>
public sealed partial class QSystem
{
    /// <summary>Puts right all moments that were noted by a wrong clock, before the map shows.</summary>
    internal void CorrectMoments()
    {
        var (data, tables) = (userData, Tables);
        long now = Clock.LocalNow.Ticks, second = QUtil.GetNumberOfSecondsFromMilestone();
        data.timeSaleEnd = Math.Min(data.timeSaleEnd, second + DataPlayerDefault.Default_SaleInSeconds);
        data.timeSaleBoostEnd = Math.Min(data.timeSaleBoostEnd, second + DataPlayerDefault.Default_SaleInSeconds);
        BeginNow(ref data.lastTimeOpenPromoPack);
        BeginNow(ref data.lastTimeWaitPromoPack);
        BeginNow(ref data.lastTimeOpenSpecialCashPack);
        BeginNow(ref data.DateTriggerMission);

        foreach (var box in data.lootboxs.OfType<LootBox>())
            box.TimeOpen = QUtil.DueAt(box.TimeOpen, now, LootBoxManager.GetLootBoxTimeWaitingByType(box.Type) * TimeSpan.TicksPerMinute);

        Begin(ref data.piggyBank_BuyingTime, (tables.configPiggyBankInfo.GetPiggyBankInfoByLevel(data.piggyBank_PigLevel)?.ShowingDayDistance ?? 0) * TimeSpan.TicksPerDay);
        Begin(ref data.firstStartTime, DataPlayerDefault.CHALLENGEMODE_UNLOCK_NUMOFDAY * TimeSpan.TicksPerDay);
        data.dayHaveBonusMission = (int)QUtil.BegunAt(data.dayHaveBonusMission, QUtil.GetNumberOfDayFromMilestone(), 1);
        foreach (int gun in data.inventoryOverHeat.Keys)
            data.inventoryOverHeat[gun] = SavedText.Of(GetTimeCool(gun));
        CorrectDailyPacks();
        CorrectFreeCrates();

        // What is on offer or lent has not begun later than now. Clocks are set back by minutes, too: that ends nothing.
        void BeginNow(ref long since) => since = Math.Min(since, now);

        void Begin(ref long since, long wait) => since = QUtil.BegunAt(since, now, wait);
    }

    void CorrectDailyPacks()
    {
        foreach (var (product, last) in userData.localTimeLastDailyPacks)
            userData.localTimeLastDailyPacks[product] = QUtil.BegunAt(last, Clock.LocalNow.ToFileTime(), TimeSpan.TicksPerDay);
        foreach (var (product, bought) in userData.serverTimeStartDailyPacks)
            if (Tables.configBasicGamePack.GetConfigByPaymentIdx((short)product) is { } pack)
                userData.serverTimeStartDailyPacks[product] = QUtil.BegunAt(bought, Server.lServerTime, pack.paymentParam * TimeSpan.TicksPerDay);
    }

    /// <summary>Corrects the moments of the crossbow trial's free crates, which go by the server's clock.</summary>
    void CorrectFreeCrates()
    {
        foreach (var progress in userData.crossbowminieventdata)
            foreach (var box in Tables.configForm3GachaBox)
                if (progress.timenextfree?.TryGetValue(box.BoxType, out long next) == true)
                    progress.timenextfree[box.BoxType] = QUtil.DueAt(next, Server.lServerTime, MiniEventStoreData.StepOf(box));
    }
}
