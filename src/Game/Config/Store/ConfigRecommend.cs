using Morvane.Engine;

namespace QProject;

/// <summary>The offers of one kind.</summary>
public sealed partial class ConfigRecommend() : GConfigDataTable<RecommendRecord>("ConfigRecommed")
{
    protected override void OnDataLoaded()
    {
        if (Game.OrNull()?.isUseCheat == true)
            foreach (var offer in records)
                offer.delayTime = 1;
        RebuildIndexField<int>(nameof(RecommendRecord.id));
    }

    public RecommendRecord? GetConfigById(int id) => FindRecordByIndex(nameof(RecommendRecord.id), id);

    public int GetFirstPromoID() => records[0].id;

    /// <summary>Returns -1 if there is none.</summary>
    public int GetFirstPromoIDByUserType(int userType) => records.Find(offer => offer.curUserType == userType)?.id ?? -1;

    /// <summary>Called when the repetition changes, so that the durations are looked up again.</summary>
    public void ResetLifeTime()
    {
        foreach (var offer in records)
            offer.lifeTime_change = false;
    }
}
