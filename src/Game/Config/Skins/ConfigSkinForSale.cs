namespace QProject;

/// <summary>Skins for sale.</summary>
public sealed class ConfigSkinForSale : GConfigDataTable<SkinForSaleRecord>
{
    protected override void OnDataLoaded() => ForEachRow(offer => offer.ParseData());

    public SkinForSaleRecord? GetRecordByPicName(string picName, int skinIndex) =>
        records.Find(offer => offer.picName == picName && offer.skinIndex == skinIndex);

    public List<SkinForSaleRecord> GetRecordsByPicName(string picName) => records.FindAll(offer => offer.picName == picName);
}
