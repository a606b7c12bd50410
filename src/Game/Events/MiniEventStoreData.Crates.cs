namespace QProject;

// Counts how often each crate was opened. As there are no ranks, the counts are in their list: 220301 means that crate 2 was
// opened three times for gold, once of them today.
public sealed partial class MiniEventStoreData
{
    const int TypeFactor = 10_000, TotalFactor = 100, MaxCounted = 99;

    List<int> Counts => rankclaimed ??= [];

    int IndexOf(int box, MiniEventGachaOpenType openType) => Counts.FindIndex(count => count / TypeFactor == box * 10 + (int)openType);

    int Count(int box, MiniEventGachaOpenType openType) => IndexOf(box, openType) is >= 0 and var index ? Counts[index] % TypeFactor : 0;

    public int GetTimeOpen(int box, MiniEventGachaOpenType openType) => Count(box, openType) / TotalFactor;

    public int GetTimeOpenInDay(int box, MiniEventGachaOpenType openType) => Count(box, openType) % TotalFactor;

    /// <summary>Counts an opening, and returns its number. The counts end at 99.</summary>
    public int CountOpening(int box, MiniEventGachaOpenType openType)
    {
        int total = Math.Min(GetTimeOpen(box, openType) + 1, MaxCounted), today = Math.Min(GetTimeOpenInDay(box, openType) + 1, MaxCounted);
        int count = (box * 10 + (int)openType) * TypeFactor + total * TotalFactor + today;
        if (IndexOf(box, openType) is >= 0 and var index)
            Counts[index] = count;
        else
            Counts.Add(count);
        return total;
    }

    public void ResetDailyOpenings() => rankclaimed = [.. Counts.Select(static count => count / TotalFactor * TotalFactor)];

    /// <summary>Returns the time in ticks from which a crate is free again. One that was never checked is free now.</summary>
    public long GetNextFreeByBoxId(int box, long now)
    {
        timenextfree ??= [];
        timenextfree.TryAdd(box, now);
        return timenextfree[box];
    }

    /// <summary>Returns the number of free openings: one when the crate is free again, and one more after each step.</summary>
    public int GetTotalFreeOpen(ConfigForm3GachaBoxRecord box, long now)
    {
        long next = GetNextFreeByBoxId(box.BoxType, now);
        return now < next ? 0 : (int)Math.Min((now - next) / GetFreeOpeningTicks(box) + 1, box.maxfree);
    }

    /// <summary>
    /// Uses a free opening. The timer does not run at the maximum, so the next one takes the full time from now.
    /// </summary>
    public void UseFreeOpening(ConfigForm3GachaBoxRecord box, long now)
    {
        bool isFull = GetTotalFreeOpen(box, now) == box.maxfree;
        timenextfree![box.BoxType] = isFull
            ? now - GetFreeOpeningTicks(box) * (box.maxfree - 2)
            : GetNextFreeByBoxId(box.BoxType, now) + GetFreeOpeningTicks(box);
    }

    /// <summary>
    /// Called when the mini game has ended. Deducts the price of an earned opening and returns its type; null if none is
    /// left. Time earns one opening, no matter when the last one was used.
    /// </summary>
    public MiniEventGachaOpenType? UseEarnedOpening(ConfigForm3GachaBoxRecord box)
    {
        if (box.freebytime > 0 && timenextfree?.Remove(box.BoxType) == true)
            return MiniEventGachaOpenType.FreeByTime;
        int requiredZombies = GetRequiredZombies(box);
        if (box.freebykillzombies > 0 && token >= requiredZombies)
        {
            token -= requiredZombies;
            return MiniEventGachaOpenType.FreeByKillZombie;
        }
        if (box.pricetoken == 0 || ticket < box.pricetoken)
            return null;
        ticket -= box.pricetoken;
        return MiniEventGachaOpenType.PriceTicket;
    }

    /// <summary>Ticks until another free opening is available.</summary>
    internal static long GetFreeOpeningTicks(ConfigForm3GachaBoxRecord box) => box.freebytime * TimeSpan.TicksPerMinute;

    /// <summary>Returns the kills for the next free opening, which grow with each one of the day.</summary>
    public int GetRequiredZombies(ConfigForm3GachaBoxRecord box) =>
        Math.Min(GetTimeOpenInDay(box.BoxType, MiniEventGachaOpenType.FreeByKillZombie) * box.zombiestepbystep + box.freebykillzombies, box.maxzombie);
}
