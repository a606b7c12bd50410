namespace QProject;

/// <summary>The gloves. Bonuses of gloves that are not in the table are 0.</summary>
public sealed partial class ConfigHandSkin : GConfigDataTable<HandSkinRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(HandSkinRecord.handID));

    public HandSkinRecord? GetIDSkinRecords(int handID) => FindRecordByIndex(nameof(HandSkinRecord.handID), handID);

    public HandSkinRecord? GetConfigByName(string picName) => records.Find(glove => glove.picName == picName);

    public string? GetHandSkinNameById(int handID) => GetIDSkinRecords(handID)?.picName;

    public List<HandSkinRecord> GetHandSkinRecord() => records;

    public int GetHeadshotRateBonus(int handID) => GetIDSkinRecords(handID)?.headShotRate ?? 0;

    public byte GetFreezeTimeBonus(int handID) => GetIDSkinRecords(handID)?.freezeTime ?? 0;

    public int GetHeadshotCashBonus(int handID) => GetIDSkinRecords(handID)?.headshotCashBonus ?? 0;
}
