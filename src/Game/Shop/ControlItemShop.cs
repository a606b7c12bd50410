using Morvane.Engine;

namespace QProject;

/// <summary>
/// The card of a gun in the shop's list. Shows whether the gun is owned, equipped or on sale, or the
/// rank from which it can be bought for cash.
/// </summary>
public sealed class ControlItemShop : Component
{
    const float LockedBrightness = 0.5f;

    public Card card;
    public Label gunName, lbLevelUnlock, state;
    public Sprite pic;
    public SceneObject goLockIcon, obSale;
    public Amount price;

    [Runtime] public ItemConfig itemConfig;
    ControlShop controlShop = null!;

    public void SetDataView(ItemConfig gun, ControlShop shop)
    {
        (itemConfig, controlShop) = (gun, shop);
        Refresh();
    }

    public void Refresh()
    {
        int id = itemConfig.idItem;
        bool isOwned = Game.IsGunUnlock(id), isEquipped = Record.equipedItems.ContainsValue(id);
        bool isLocked = !isOwned && itemConfig.levelUnlock >= 0 && !Record.unlockinventory.ContainsKey(id) && !Game.IsItemUnlockWithCash(itemConfig);
        pic.SpriteName = GunSkinManager.instance.GetSpriteName(id, -1);
        (pic.Grey, pic.Color) = isLocked ? (0.9f, new Color(LockedBrightness, LockedBrightness, LockedBrightness)) : (0, Color.White);
        gunName.Text = QUtil.GetString(GunSkinManager.instance.GetNameID(id, -1));
        gunName.Color = isLocked ? Palette.Fog : Palette.Bone;
        card.Tier = isLocked ? 0 : GetTier(itemConfig);

        goLockIcon.SetActive(isLocked);
        lbLevelUnlock.Text = isLocked ? string.Format(QUtil.GetString(TextId.RankNumber), itemConfig.levelUnlock) : "";
        state.Text = isEquipped ? QUtil.GetString(TextId.Equipped) : isOwned ? QUtil.GetString(TextId.Owned) : "";
        state.Color = isEquipped ? Palette.HiVis : Palette.Fog;
        obSale.SetActive(!isOwned && Game.IsGunSale(id));
        price.SceneObject.SetActive(!isOwned && !isLocked && itemConfig.levelUnlock >= 0);
        price.Text = QUtil.GetStringFormatNum(itemConfig.price);
    }

    /// <summary>Returns the tier of a gun's card, which rises with the rank that unlocks the gun.</summary>
    static int GetTier(ItemConfig gun) => gun.levelUnlock switch { < 0 => 4, < 7 => 1, < 15 => 2, < 22 => 3, _ => 4 };

    [Message]
    public void OnCellClick()
    {
        if (QTutorialManager.isTutorialPlay && itemConfig.idItem != (int)GunInfos.GUNID.MP5)
            return;
        controlShop.OnClickItemShop(this);
        controlShop.AdjustBarSliderByItem(this);
    }
}
