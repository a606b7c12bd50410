namespace QProject;

public static partial class QUtil
{
    /// <summary>
    /// Splits a coded reward: 20305 is a skin (200) of gun 3, its fifth. Answers whether it is something to wear, a skin or gloves.
    /// </summary>
    public static bool ConvertNumberToRewardDetail(int id, out EventGunTrialRewardEnum type, out int itemID, out int itemValue)
    {
        (type, itemID, itemValue) = ((EventGunTrialRewardEnum)(id / 10000 * 100), id % 10000 / 100, id % 100);
        return type is EventGunTrialRewardEnum.GUN_SKIN or EventGunTrialRewardEnum.GLOVES;
    }
}
