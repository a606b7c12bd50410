namespace QProject;

/// <summary>Skins for sale.</summary>
public sealed class ConfigSkinForSale : GConfigDataTable<SkinForSaleRecord>
{
    protected override void OnDataLoaded() => ForEachRow(offer => offer.ParseData());

    public SkinForSaleRecord? GetRecordByPicName(string picname, int skinindex) =>
        records.Find(offer => offer.picName == picname && offer.skinIndex == skinindex);

    public List<SkinForSaleRecord> GetRecordsByPicName(string picname) => records.FindAll(offer => offer.picName == picname);
}
