namespace QProject;

public sealed partial class ConfigRecommend
{
    /// <param name="id">An index in the list, not the id of an offer.</param>
    public int GetNextPromoID(int id, int userType) =>
        records[id].curUserType == userType ? records[id].nextPromo : GetFirstPromoIDByUserType(userType);

    public int GetNumOfPromos() => count;

    public List<RecommendRecord> GetAllConfig() => records;
}
