namespace QProject;

public sealed partial class QSystem
{
    const int MostUsedGiftCodes = 100;

    /// <summary>Remembers a redeemed code, and forgets the oldest for it.</summary>
    public void AddUsedGiftCode(string giftCode)
    {
        var codes = userData.usedGiftCode;
        codes.RemoveRange(0, Math.Max(0, codes.Count - MostUsedGiftCodes + 1));
        codes.Add(giftCode);
    }

    public bool CheckUsedGiftCode(string giftCode) => userData.usedGiftCode.Contains(giftCode);
}
