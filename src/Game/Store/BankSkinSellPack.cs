using Morvane.Engine;
using static QProject.GunSkinManager.SkinSaleStatus;

namespace QProject;

/// <summary>A skin that the store sells for gold. If it cannot be bought, shows when and how to get it.</summary>
public sealed class BankSkinSellPack : Component
{
    public Sprite pic;
    public Label gunname, skinname, skininfo, status;
    public SceneObject pricegroup;
    public TagButton price;
    public Label oldprice;

    /// <summary>Label for a reduced price.</summary>
    public SceneObject saleoff;

    SkinForSaleRecord skin;
    long shownSecond = -1;

    static GunSkinManager Skins => GunSkinManager.instance;

    public void Init(SkinForSaleRecord record)
    {
        skin = record;
        gunname.Text = QUtil.GetString(Tables.configItem.GetConfigByName(skin.picName)?.idName ?? 0);
        skinname.Text = QUtil.GetString(Skins.GetNameID(skin.picName, skin.skinIndex));
        skininfo.Text = Skins.GetSkinDetail(skin.picName, skin.skinIndex);
        pic.SpriteName = Skins.GetSpriteName(skin.picName, skin.skinIndex);
        InitStatus();
    }

    /// <summary>Shows the price, or the reason why there is none.</summary>
    public void InitStatus()
    {
        var saleStatus = skin.SellStatus;
        shownSecond = -1;
        pricegroup.SetActive(saleStatus == Available);
        status.SceneObject.SetActive(saleStatus != Available);
        if (saleStatus == Available)
        {
            bool isOnSale = skin.pricesaleoff < skin.price;
            price.Price = QUtil.GetStringFormatNum(skin.pricesaleoff);
            oldprice.Text = QUtil.GetStringFormatNum(skin.price);
            oldprice.SceneObject.SetActive(isOnSale);
            saleoff.SetActive(isOnSale);
            return;
        }
        status.Color = saleStatus is Comingsoon or InEvent ? Palette.HiVis : saleStatus == UserOwned ? Palette.Fog : Palette.Bone;
        status.Text = QUtil.GetString(saleStatus switch
        {
            InEvent => TextId.RewardFromEvent,
            NextEvent => TextId.NextEvent,
            WaitingForAvailable => TextId.AvailableIn,
            UserOwned => TextId.SkinIsYours,
            _ => TextId.ComingSoon,
        });
    }

    protected override void OnFrame()
    {
        if (skin.status is not (NextEvent or WaitingForAvailable))
            return;
        var previous = skin.status;
        long secondsLeft = (long)skin.GetRemainTime().TotalSeconds;         // also updates the status when the time is over
        if (skin.status != previous)
        {
            InitStatus();
        }
        else if (secondsLeft != shownSecond)
        {
            shownSecond = secondsLeft;
            status.Text = $"{QUtil.GetString(previous == NextEvent ? TextId.NextEvent : TextId.AvailableIn)}\n{QUtil.TimeToStringFull((int)secondsLeft)}";
        }
    }

    [Message]
    void OnItemClick()
    {
        var gun = Tables.configItem.GetConfigByName(skin.picName)!;
        switch (skin.SellStatus)
        {
            case Available when Game.CheckHaveGun(gun.idItem): ControlItemSkin.ConfirmPurchase(skin, "ShopSkin", () => ShowInShop(gun)); break;
            case Available: ControlInfoItemShop.BuyGunToUnlockSkin(gun, InitStatus); break;
            case Comingsoon or WaitingForAvailable: ControlItemSkin.ShowNotice(TextId.ComingSoon); break;
            case InEvent: ControlItemSkin.OpenEvent(); break;
            case NextEvent: ControlItemSkin.ShowNotice(TextId.SkinInNextEvent); break;
            case UserOwned: ControlItemSkin.ShowNotice(TextId.SkinIsOwned); break;
        }
    }

    /// <summary>Opens the shop with the gun in its new skin.</summary>
    void ShowInShop(ItemConfig gun)
    {
        InitStatus();
        Screens.controlShop.ShowShop(gun.idItem);
        Screens.controlShop.ctrInfoItemShop.OnOpenSkinClick();
    }
}
