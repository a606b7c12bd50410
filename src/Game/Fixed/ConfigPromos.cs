namespace QProject;

/// <summary>An older form of <see cref="ConfigRecommend"/>.</summary>
public sealed class ConfigPromos : GConfigDataTable<PromosRecord_>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(PromosRecord_.id));

    public PromosRecord_? GetConfigById(int id) => FindRecordByIndex(nameof(PromosRecord_.id), id);

    public int GetFirstPromoID() => records[0].id;

    /// <summary>Returns -1 if there is none.</summary>
    public int GetFirstPromoIDByUserType(int userType) => records.Find(offer => offer.curUserType == userType)?.id ?? -1;

    /// <param name="id">An index in the list, not the id of an offer.</param>
    public int GetNextPromoID(int id, int userType) =>
        records[id].curUserType == userType ? records[id].nextPromo : GetFirstPromoIDByUserType(userType);

    public int GetNumOfPromos() => count;

    public List<PromosRecord_> GetAllConfig() => records;
}
