namespace QProject;

public sealed partial class ConfigHandSkin
{
    public Dictionary<int, HandSkinRecord> GetIDDicSkinRecords(int handID)
    {
        var skins = new Dictionary<int, HandSkinRecord>();
        foreach (var skin in FindRecordsByIndex(nameof(HandSkinRecord.handID), handID) ?? [])
            skins[skin.index] = skin;
        return skins;
    }

    public int GetDamage(int handID, int damage) => (int)(GetDamageBonus(handID) * damage);

    public float GetDamageBonus(int handID) => GetIDSkinRecords(handID)?.damageBonus ?? 0;

    public ushort GetClipSize(int handID) => GetIDSkinRecords(handID)?.clipSizeExt ?? 0;

    public byte GetCriticalRate(int handID, byte criticalRate) => (byte)(GetCriticalBonus(handID) * criticalRate);

    public float GetCriticalBonus(int handID) => GetIDSkinRecords(handID)?.criticalRateBonus ?? 0;

    public ushort GetFireRate(int handID, ushort fireRate) => (ushort)(GetFireRateBonus(handID) * fireRate);

    public float GetFireRateBonus(int handID) => GetIDSkinRecords(handID)?.fireRateBonus ?? 0;

    public float GetIceBulletPercent(int handID) => GetIDSkinRecords(handID)?.iceBulletRate ?? 0;

    public float GetAccuracyRateBonus(int handID) => GetIDSkinRecords(handID)?.accuracyRateBonus ?? 0;

    public int GetPenetrateBonus(int handID) => GetIDSkinRecords(handID)?.penetrateBonus ?? 0;
}
