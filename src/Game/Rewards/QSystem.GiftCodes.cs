namespace QProject;

public sealed partial class QSystem
{
    const int MaxUsedGiftCodes = 100;

    /// <summary>Stores a redeemed code. If there are too many, removes the oldest one.</summary>
    public void AddUsedGiftCode(string giftCode)
    {
        var codes = userData.usedGiftCode;
        codes.RemoveRange(0, Math.Max(0, codes.Count - MaxUsedGiftCodes + 1));
        codes.Add(giftCode);
    }

    public bool CheckUsedGiftCode(string giftCode) => userData.usedGiftCode.Contains(giftCode);
}
