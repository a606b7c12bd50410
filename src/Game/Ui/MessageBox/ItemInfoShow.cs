namespace QProject;

/// <summary>One line with an item, its amount and its price.</summary>
public struct ItemInfoShow
{
    public bool isShow;
    public string nameIcon = "";
    public string nameItem = "";
    public int amount;
    public string strX = "";
    public int price;
    public int priceType = -1;
    public bool isShowAmount = true;
    /// <summary>1 splits the box's text at the colon into two lines.</summary>
    public int itemType;

    public ItemInfoShow(bool isShow) => this.isShow = isShow;

    public ItemInfoShow(bool isShow, string nameIcon, string nameItem, int amount, string strX, int price, int priceType, bool showAmount)
    {
        (this.isShow, this.nameIcon, this.nameItem, this.amount) = (isShow, nameIcon, nameItem, amount);
        (this.strX, this.price, this.priceType, isShowAmount) = (strX, price, priceType, showAmount);
    }
}
