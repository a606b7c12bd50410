using Morvane.Engine;

namespace QProject;

/// <summary>Gifts that killed zombies drop, drawn by weight, and the event tokens that they drop.</summary>
public sealed class ConfigGiftReward : GConfigDataTable<ConfigGiftRewardRecord>
{
    public float sumPercent { get; private set; }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigGiftRewardRecord.ID));
        sumPercent = records.Sum(gift => gift.ParseData());
    }

    /// <summary>Draws a gift by its weight. Returns null only if the table is empty.</summary>
    public ConfigGiftRewardRecord? GetRadomReward() => WeightedRandom.From(records, gift => gift.percent, sumPercent);

    /// <summary>
    /// Returns one gift for every full 100 percent, and another one with the remaining chance. If the item
    /// exchange drops an item while the crates event runs, the only gift is an event token.
    /// </summary>
    public List<ConfigGiftRewardRecord> GetRadomZombieGiftReward(float percent)
    {
        if (GuiManager.IsInstanceValid() && Screens.ItemExchange?.DropEventItem() == true && EventStatics.Form == EventForm.FORM1)
            return [GetEventReward()];
        var gifts = new List<ConfigGiftRewardRecord>();
        for (; percent > 0; percent -= 100)
            if (RandomSource.Engine.Range(0, 100) < percent && GetRadomReward() is { } gift)
                gifts.Add(gift);
        return gifts;
    }

    public ConfigGiftRewardRecord GetEventReward() => CreateTokens(1);

    /// <summary>Returns the event tokens of a killed zombie, often none.</summary>
    public ConfigGiftRewardRecord GetEventRewardZombieClover()
    {
        // Pairs of a chance in percent and a number of tokens.
        int[] chances = EventStatics.KILL_ZOMBIE_TOKEN_DROP_RATE ?? [10, 3, 20, 2, 30, 1];
        int roll = RandomSource.Engine.Next(0, 100);
        for (int i = 0; i + 1 < chances.Length; i += 2)
            if ((roll -= chances[i]) < 0)
                return CreateTokens(chances[i + 1]);
        return CreateTokens(0);
    }

    /// <summary>Returns the event tokens of a killed boss, split into up to eleven gifts.</summary>
    public List<ConfigGiftRewardRecord> GetEventRewardBossClover()
    {
        int tokens = EventStatics.KILL_BOSS_TOKEN;
        var gifts = new List<ConfigGiftRewardRecord>();
        if (tokens % 10 > 0)
            gifts.Add(CreateTokens(tokens % 10));
        for (int i = 0; i < 10 && tokens >= 10; i++)
            gifts.Add(CreateTokens(tokens / 10));
        return gifts;
    }

    static ConfigGiftRewardRecord CreateTokens(int number) =>
        new() { Type = (byte)eTypeGiftReward.Event, typeGiftReward = eTypeGiftReward.Event, value = (ushort)number };
}
