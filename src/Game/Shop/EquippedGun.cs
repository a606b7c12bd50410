using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>One of the two guns that the player takes along, with its bullets, level and heat.</summary>
public sealed class EquippedGun : Component
{
    /// <summary>Key of the slot in the record's equipped guns.</summary>
    public int slot;

    public SceneObject posShowGun, btnBuySkin;
    public Sprite iconGun;
    public Label namelbGun, bulletlbNum;
    public ControlWeaponStarLevel stars;
    public OverHeatUIControl overHeat;

    /// <summary>The gun for the kind of battle that is being prepared; null if the slot is empty.</summary>
    public ItemConfig? Gun => Game.GetCurEquipedGun(slot) is { } gun ? Tables.configItem.GetConfigByID(gun.idItem) : null;

    public void Refresh()
    {
        var gun = Gun;
        posShowGun.Transform.LocalScale = gun == null ? Vector3.Zero : Vector3.One;
        if (gun == null)
            return;
        var skins = GunSkinManager.instance;
        iconGun.SpriteName = skins.GetSpriteName(gun.idItem, -1);
        namelbGun.Text = QUtil.GetString(skins.GetNameID(gun.idItem, -1));
        int bullets = Game.GetCurBulletGun(gun.idItem);
        bulletlbNum.Text = FormatBullets(bullets, gun.clipSize);
        bulletlbNum.Color = bullets == 0 ? Palette.Blood : Palette.Bone;
        stars.ShowLevel(QUtil.GetLevelItem(gun.idItem));
        overHeat.SetData(gun.idItem);
        btnBuySkin.SetActive(skins.CheckGunHaveSkin(gun.idItem));
    }

    /// <summary>Formats a number of bullets as magazine and reserve: "30/45".</summary>
    public static string FormatBullets(int bullets, int magazine) =>
        bullets < magazine ? $"{bullets}/0" : $"{magazine}/{bullets - magazine}";
}
