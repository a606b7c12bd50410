using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The recommended gun, and a button for the next step towards it.
public sealed partial class ControlMission
{
    // Width of the panel
    const float WidthBesideWarning = 244, FullWidth = 452;

    // X is the width of the gun's picture, Y its height above the centre. There is more space without a button.
    static readonly Vector2 spriteOverButton = new(210, 31), spriteWithoutButton = new(330, 6);

    // Distance from the bottom of the panel to the gun's name, in units
    const float NameHeightOverButton = 66, NameHeightWithoutButton = 12;

    public Widget goRecommend;
    public Sprite picGunRecommend;
    public Label lbRecommend;
    public ControlWeaponStarLevel arrStarA;
    public TagButton btnBuy;
    public SceneObject goEquiped;

    /// <summary>The gun's name and stars.</summary>
    public Anchor lineOfGun;

    [Runtime] public int idGunRecommend, lvGunRecommend;

    void ShowRecommendation(BattleConfig battle)
    {
        (idGunRecommend, lvGunRecommend) = (battle.suggestGun, battle.suggestGunLevel);
        DailyQuestManager.SuggestGunID = idGunRecommend;
        var gun = Tables.configItem.GetConfigByID(idGunRecommend);
        picGunRecommend.SpriteName = gun?.picName ?? "Empty";
        lbRecommend.Text = gun == null ? "" : QUtil.GetString(gun.idName);
        arrStarA.ShowLevel(lvGunRecommend);
        arrStarA.SceneObject.SetActive(lvGunRecommend > 0);         // unlit ones would look like those of the player's own gun
        goRecommend.Width = goWarning.ActiveSelf ? WidthBesideWarning : FullWidth;
        LayOutGun(spriteOverButton, NameHeightOverButton);
        RefreshBtnRecommend();
    }

    void LayOutGun(Vector2 sprite, float nameHeight)
    {
        picGunRecommend.Width = sprite.X;
        picGunRecommend.Transform.LocalPosition = new Vector3(0, sprite.Y, 0);
        lineOfGun.Bottom = nameHeight;
        lineOfGun.Apply();
    }

    public void RefreshBtnRecommend()
    {
        if (Game.Mode.HasOneGun)
            return;                                 // the gun is lent
        bool isOwned = Game.CheckHaveGun(idGunRecommend), isEquipped = IsEquipped(idGunRecommend);
        bool isReady = isOwned && isEquipped && QUtil.GetLevelItem(idGunRecommend) >= lvGunRecommend;
        btnBuy.SceneObject.SetActive(!isReady);
        goEquiped.SetActive(isReady);
        btnBuy.Text = QUtil.GetString(!isOwned ? TextId.ViewRecommendedGun : !isEquipped ? TextId.Equip : TextId.Upgrade);
    }

    static bool IsEquipped(int gun) => Record.equipedItems.ContainsValue(gun);

    /// <summary>Shows the gun that is lent for the battle, possibly with a lent skin. The player need not own it.</summary>
    void ShowLentGun(int skin = 0)
    {
        if (skin > 0)
            picGunRecommend.SpriteName = GunSkinManager.instance.GetSpriteName(idGunRecommend, skin);
        LayOutGun(goWarning.ActiveSelf ? spriteOverButton : spriteWithoutButton, NameHeightWithoutButton);
        btnBuy.SceneObject.SetActive(false);
        goEquiped.SetActive(false);
    }

    /// <summary>Takes the next step towards the recommended gun and level: buys, equips or upgrades it.</summary>
    [Message]
    public void OnBuyClick()
    {
        var shop = Screens.controlShop;
        if (!Game.CheckHaveGun(idGunRecommend))
        {
            shop.ShowShop(idGunRecommend);
            Game.trackingManager.OrNull()?.RecommendationFollowed("BuyWeapon", idGunRecommend.ToString(CultureInfo.InvariantCulture), "BattleInfo");
        }
        else if (IsEquipped(idGunRecommend))
        {
            shop.ShowShop(idGunRecommend);
            shop.ctrInfoItemShop.UpgradeThisItem();
        }
        else if (FreeSlot() is { } slot)
        {
            Game.EquipedItems(slot, idGunRecommend);
        }
        else
        {
            shop.ShowShop(idGunRecommend);
            shop.EquipItem(idGunRecommend);
        }
    }

    static int? FreeSlot() =>
        !Record.equipedItems.ContainsKey(DataPlayerDefault.Default_SlotEqui1) ? DataPlayerDefault.Default_SlotEqui1
        : !Record.equipedItems.ContainsKey(DataPlayerDefault.Default_SlotEqui2) ? DataPlayerDefault.Default_SlotEqui2
        : null;
}
