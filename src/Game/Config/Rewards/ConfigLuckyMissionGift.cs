namespace QProject;

/// <summary>Extra rewards at the end of a battle.</summary>
public sealed class ConfigLuckyMissionGift : GConfigDataTable<ConfigLuckyMissionGiftRecord>
{
    const int MaxGifts = 4;

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigLuckyMissionGiftRecord.ID));
        ForEachRow(gift => gift.ParseData());
    }

    /// <summary>Draws up to four extra rewards for a battle, no two of the same type.</summary>
    public List<ConfigLuckyMissionGiftRecord> GetRandomListLuckyMissionGift()
    {
        var gifts = new List<ConfigLuckyMissionGiftRecord>();
        foreach (var gift in records)
            if (gift.percent > QSystem.random.Next() % 100 && !gifts.Exists(other => other.typeGift == gift.typeGift))
            {
                gifts.Add(gift);
                if (gifts.Count == MaxGifts)
                    break;
            }
        return gifts;
    }
}
