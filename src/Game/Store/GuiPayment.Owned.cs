using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Shows how many of the sold items the player already has.
public sealed partial class GuiPayment
{
    public Label textAidKitCount, textGrenadesCount;

    /// <summary>The boosts, indexed by their numbers.</summary>
    public List<OwnedBoost> items = [];
    public Grid itemGrid;

    /// <summary>Frame around the boost for which the player came.</summary>
    public SceneObject goOverYellow;

    void AidKitCountChange() => textAidKitCount.Text = Record.aidKitCount.ToString(CultureInfo.InvariantCulture);

    void GrenadesCountChange() => textGrenadesCount.Text = Record.grenadesCount.ToString(CultureInfo.InvariantCulture);

    void InventoryBoostItemChange()
    {
        for (int boost = 0; boost < items.Count; boost++)
            items[boost].Show((BoostItems)boost);
        itemGrid.Reposition();
    }

    IEnumerator<Wait> StartShowHighlight()
    {
        var item = items.ElementAtOrDefault(idItemBuy - QSystem.FirstBoostShopId);
        bool isShown = item is { SceneObject.ActiveSelf: true };
        goOverYellow.SetActive(false);
        yield return Wait.FrameEnd;
        if (!isShown)
            yield break;
        goOverYellow.SetActive(true);
        goOverYellow.Transform.Position = item!.Transform.Position;
        goOverYellow.GetComponent<TweenAlpha>()?.Replay();
    }
}
