namespace QProject;

public static partial class QUtil
{
    /// <summary>
    /// Decodes a reward: 20305 is a skin (200) for gun 3, number 5. Returns whether it is a skin or a pair of gloves.
    /// </summary>
    public static bool ConvertNumberToRewardDetail(int id, out EventGunTrialRewardEnum type, out int itemID, out int itemValue)
    {
        (type, itemID, itemValue) = ((EventGunTrialRewardEnum)(id / 10000 * 100), id % 10000 / 100, id % 100);
        return type is EventGunTrialRewardEnum.GUN_SKIN or EventGunTrialRewardEnum.GLOVES;
    }
}
