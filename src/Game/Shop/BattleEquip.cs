using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The equipment screen, between the mission window and the battle. The player chooses two guns,
/// armour, grenades, aid kits, gloves and boosts.
/// </summary>
public sealed partial class BattleEquip : Component, IRefreshable
{
    public EquippedGun gun1, gun2;
    public Sprite iconGre, iconAid, iconHand;
    public Label numlbGre, numlbAid, lbMission;
    public PictureWidget picScene;
    public EnterBattleWarning battleWarning;

    /// <summary>Everything except the view of the gloves.</summary>
    public SceneObject posShowItem;

    /// <summary>The view of the gloves, which replaces everything else.</summary>
    public ControlGloveSkin controlGloveSkin;

    /// <summary>The kind of battle for which the screen was opened.</summary>
    MissionType preparedMode;

    /// <summary>Called once, when the screen is created.</summary>
    public void Init()
    {
        Game.AidKitCountChange += AidKitCountChange;
        Game.GrenadesCountChange += GrenadesCountChange;
        Game.InventoryBoostItemChange += InventoryBoostItemChange;
        Game.EquipedItemsChange += EquipedItemsChange;
        Game.AmmoChange += EquipedItemsChange;
        Game.InventoryChange += EquipedItemsChange;
        Game.ArmorItemChange += ArmorItemChange;
        LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        InitBoosts();
        SceneObject.SetActiveWithChildren(false);
        ClearBoosts();
    }

    public void ShowMe()
    {
        preparedMode = Game.missiontype;
        // The screen may already be open below another one, with boosts that are picked.
        // Only those of the last battle are removed.
        Game.boostUsedInBattle.RemoveAll(static boost => !Game.curBoostItemUsed[(int)boost]);
        Screens.ShowShow(SceneObject);
        RefreshShow();
        battleWarning.Hide();
        hintDialog.SetActive(false);
        lbNameBoost.Text = QUtil.GetString(TextId.ChooseBoosts);
        lbDetailBoost.Text = "";
        ShowGloveSkin(false);
    }

    public void RefreshContents()
    {
        Game.SelectMode(preparedMode);
        RefreshShow();
        if (controlGloveSkin.SceneObject.ActiveSelf)
            controlGloveSkin.RefreshButtons();
    }

    public void RefreshShow()
    {
        lbUnlockAmmor.Text = string.Format(QUtil.GetString(TextId.ArmorUnlocksAtRank), DataPlayerDefault.Default_LevelGetArmor);
        ShowMission();
        EquipedItemsChange();
        AidKitCountChange();
        GrenadesCountChange();
        ArmorItemChange();
        InventoryBoostItemChange();
        UpdateHandSkinBoost();
    }

    void ShowMission()
    {
        if (Game.GetCurrentLocation() is not { } location)
            return;
        string name = QUtil.GetString(location.nameIDAtPos);
        lbMission.Text = Game.Mode.IsCampaign
            ? QUtil.ParseString(TextId.MissionAndPlace, Game.GetCurMissionSelect().battleInfoID, name)
            : name;
        picScene.Picture = Resources.Texture($"Pictures/places/{location.picAtPos}0");
        LoadingManager.instance.PrepareArt((SceneID)location.idScene);
    }

    /// <summary>
    /// Called when the equipped guns, or their levels or bullets, have changed. Does nothing in a
    /// battle, where the screen is not visible.
    /// </summary>
    public void EquipedItemsChange()
    {
        if (Game.curSceneID != SceneID.Map)
            return;
        gun1.Refresh();
        gun2.Refresh();
    }

    public void GrenadesCountChange() => ShowCount(iconGre, numlbGre, "ItemGra", Game.grenadesCount);

    public void AidKitCountChange() => ShowCount(iconAid, numlbAid, "ItemAID", Game.aidKitCount);

    static void ShowCount(Sprite icon, Label number, string spriteName, int count)
    {
        icon.SpriteName = count == 0 ? spriteName + "_disable" : spriteName;
        number.Text = QUtil.GetStringFormatNum(count);
        number.Color = count == 0 ? Palette.Blood : Palette.Bone;
    }

    public void UpdateHandSkinBoost()
    {
        if (Tables.configHandSkin.GetIDSkinRecords(Record.curHandSkin) is { } gloves)
            iconHand.SpriteName = gloves.picName;
    }

    public void ShowGloveSkin(bool isShow)
    {
        posShowItem.Transform.LocalScale = isShow ? Vector3.Zero : Vector3.One;
        controlGloveSkin.SceneObject.SetActive(isShow);
    }

    public void Close() => Screens.HideHide(SceneObject);

    void LoadingSceneStart()
    {
        if (Game.curSceneID == SceneID.Map)
            ClearBoosts();
        else
            Close();
    }

    [Message]
    public void OnCloseClick()
    {
        if (controlGloveSkin.SceneObject.ActiveSelf)
        {
            ShowGloveSkin(false);
            return;
        }
        Game.CheckReStoreBoostIfUnused();
        Close();
        if (!Screens.controlMission.SceneObject.ActiveInHierarchy)
            Game.SelectMode(MissionType.Normal);        // there is no mission window to return to
    }

    [Message] public void OnChangeGun1Click() => ChangeGun(gun1);
    [Message] public void OnChangeGun2Click() => ChangeGun(gun2);

    static void ChangeGun(EquippedGun slot) => Screens.controlShop.ShowShop(slot.Gun?.idItem ?? -1);

    [Message] public void OnSwitchGunClick() => Game.SwitchItemsEquiped();

    [Message] public void OnBuySkin1Click() => OfferSkin(gun1);
    [Message] public void OnBuySkin2Click() => OfferSkin(gun2);

    /// <summary>Shows the skins of a gun, starting with one that is on sale. Leaving them leads back to this screen.</summary>
    static void OfferSkin(EquippedGun slot)
    {
        if (slot.Gun is not { } gun)
            return;
        var shop = Screens.controlShop;
        shop.ShowShop(gun.idItem);
        var offer = Tables.configSkinForSale.GetRecordsByPicName(gun.picName)
            .Find(skin => skin.SellStatus == GunSkinManager.SkinSaleStatus.Available);
        if (offer != null)
            shop.goSkin.SetForceDisplaySkinIndex(offer.skinIndex);
        shop.ctrInfoItemShop.OnOpenSkinClick();
        shop.needToCloseShop = true;
    }

    [Message]
    public void OnHandClick()
    {
        ShowGloveSkin(true);
        controlGloveSkin.InitToShow();
    }
}
