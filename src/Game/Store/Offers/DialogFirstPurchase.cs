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
        var things = Tables.configFirstPurchaseItem.GetListItem();
        for (int i = 0; i < itemsSprite.Count && i < itemsAmount.Count; i++)
        {
            var thing = i < things.Count ? things[i] : null;
            var gun = thing?.type == "GUN" ? Tables.configItem.GetConfigByName(thing.icon) : null;
            bool isShown = thing != null && thing.type != "NONE" && (thing.type != "GUN" || gun != null);
            itemsSprite[i].Transform.Parent!.LocalScale = isShown ? new Vector3(thing!.scale) : Vector3.Zero;
            itemsAmount[i].SceneObject.SetActive(isShown);
            if (!isShown)
                continue;
            itemsSprite[i].SpriteName = thing!.icon;
            itemsAmount[i].Text = gun != null ? QUtil.GetString(gun.idName)
                : (thing.type == "BOOST" ? QSystem.DescribeEndless(thing.item) : null) ?? QUtil.GetStringFormatNum(thing.amount);
            Add(bonus, thing, gun);
        }
    }

    static void Add(PromoPack bonus, FirstPurchaseItemRecord thing, ItemConfig? gun)
    {
        switch (thing.type)
        {
            case "GUN": bonus.listGunID.Add(gun!.idItem); break;
            case "GOLD": bonus.goldAmount = thing.amount; break;
            case "CASH": bonus.cashAmount = thing.amount; break;
            case "GRENADE": bonus.grenadeAmount = thing.amount; break;
            case "AIDKID": bonus.aidKidAmount = thing.amount; break;
            case "BOOST": bonus.listBoost.Add(new((int)QSystem.ParseBoost(thing.item), thing.amount)); break;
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
