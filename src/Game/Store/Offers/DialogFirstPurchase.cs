using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows the bonus of the first purchase, and creates it: the purchase grants the contents of
/// <see cref="QSystem.firstPurchasePack"/>.
/// </summary>
public sealed partial class DialogFirstPurchase : Component
{
    public TweenScale tweenScale;

    /// <summary>The button for players who can only read the dialog, and the two for players who can buy.</summary>
    public SceneObject btnOK, btnBuyNow, btnCancel;

    /// <summary>A picture and a label for each item. The parent of the picture sets its scale, and hides it.</summary>
    public List<Sprite> itemsSprite = [];
    public List<Label> itemsAmount = [];

    bool isOpen;

    protected override void OnCreated() => tweenScale.Finished += () => SceneObject.SetActive(isOpen);

    protected override void OnFirstFrame()
    {
        var bonus = Game.firstPurchasePack = new PromoPack();
        var items = Tables.configFirstPurchaseItem.GetListItem();
        for (int i = 0; i < itemsSprite.Count && i < itemsAmount.Count; i++)
        {
            var item = i < items.Count ? items[i] : null;
            var gun = item?.type == "GUN" ? Tables.configItem.GetConfigByName(item.icon) : null;
            bool isShown = item != null && item.type != "NONE" && (item.type != "GUN" || gun != null);
            itemsSprite[i].Transform.Parent!.LocalScale = isShown ? new Vector3(item!.scale) : Vector3.Zero;
            itemsAmount[i].SceneObject.SetActive(isShown);
            if (!isShown)
                continue;
            itemsSprite[i].SpriteName = item!.icon;
            itemsAmount[i].Text = gun != null ? QUtil.GetString(gun.idName)
                : (item.type == "BOOST" ? QSystem.GetUnlimitedText(item.item) : null) ?? QUtil.GetStringFormatNum(item.amount);
            Add(bonus, item, gun);
        }
    }

    static void Add(PromoPack bonus, FirstPurchaseItemRecord item, ItemConfig? gun)
    {
        switch (item.type)
        {
            case "GUN": bonus.listGunID.Add(gun!.idItem); break;
            case "GOLD": bonus.goldAmount = item.amount; break;
            case "CASH": bonus.cashAmount = item.amount; break;
            case "GRENADE": bonus.grenadeAmount = item.amount; break;
            case "AIDKID": bonus.aidKidAmount = item.amount; break;
            case "BOOST": bonus.listBoost.Add(new((int)QSystem.ParseBoost(item.item), item.amount)); break;
        }
    }

    void MyScale(Vector3 from, Vector3 to)
    {
        (tweenScale.From, tweenScale.To) = (from, to);
        tweenScale.Replay();
    }

    void HideMe()
    {
        isOpen = false;
        MyScale(Vector3.One, Vector3.Zero);
    }

    [Message] void BtnOKClick() => HideMe();
    [Message] void BtnCancelClick() => HideMe();

    [Message]
    void BtnBuyNowClick()
    {
        HideMe();
        Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.PayMoney);
    }
}
