using Morvane.Engine;

namespace QProject;

public sealed partial class GuiManager
{
    DialogFirstPurchase? _firstPurchase;
    BoostSaleUI? _boostSale;
    NoticeControl? _notice;

    public DialogSpecialOffer dialogSpeicalOfferController => GetOrCreate(ref _specialOffer, "Prefab/UI/Store/SpecialOffer");

    public DialogSpecialOffer dialogSpeicalOfferForm2Controller => GetOrCreate(ref _specialOfferForm2, "Prefab/UI/Store/SpecialOfferForm2");

    public DialogFirstPurchase dialogFirstPurchaseController => GetOrCreate(ref _firstPurchase, "Prefab/UI/Store/FirstPurchase");

    public GuiRecommendPackEvent guiRecommendPackController => GetOrCreate(ref _recommendPacks, "Prefab/UI/Store/RecommendPacks");

    public BoostSaleUI boostSaleUIController => GetOrCreate(ref _boostSale, "Prefab/UI/Store/BoostSale");

    public NoticeControl noticeControl => GetOrCreate(ref _notice, "Prefab/UI/Notice");

    /// <param name="args">Not used, because the panel is empty.</param>
    public void ShowNotice(params object[] args) => noticeControl.ShowMe();

    /// <summary>Deactivates the object after one second.</summary>
    public IEnumerator<Wait> DeactiveObject(SceneObject obj)
    {
        yield return Wait.Seconds(1);
        obj.SetActiveWithChildren(false);
    }
}
