namespace QProject;

public sealed partial class ControlItemSkin
{
    public void SetTargetShopIndex(int target) => TargetShopIndex = target;

    /// <summary>Whether the glow over the picture of a skin has its own scale, which is 1.25.</summary>
    public static bool IsSkinSpecificSize(string skin) =>
        skin is "AC12_effect_1" or "MGL_effect_1" or "Sound Breaker_effect_1" or "Sound Breaker_effect_4";

    public static void BuyGunToUnlockSkin(ItemConfig itemConfig, Action ActionDone) => ControlInfoItemShop.BuyGunToUnlockSkin(itemConfig, ActionDone);
}
