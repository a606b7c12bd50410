using System.Numerics;
using static QProject.RecommendPackMng;

namespace QProject;

/// <summary>
/// The skins of the live event, at their full price or on sale. It belongs to the dialog of the event's login reward, which sets
/// <see cref="PackId"/> and shows it, and closes with it.
/// </summary>
public sealed class DialogSkinPack : OfferDialog
{
    const int TitleOffer = 1;

    /// <summary>The offer whose packs are shown: the dearer skin is in 1.</summary>
    public int PackId = TitleOffer;

    /// <summary>The host closes.</summary>
    public event Action? Closed;

    /// <summary>Lays it out anew, also when a sale ends.</summary>
    public void SetUp()
    {
        Open(GetConfigRecommendSet(TYPE.EVENT_SKIN)!.Offers.GetConfigById(TitleOffer));
        InitAllPacks(PackId);
        DialogPromoEffect();
    }

    void InitAllPacks(int promosID)
    {
        foreach (var pack in GetConfigRecommendSet(TYPE.EVENT_SKIN)!.PacksOf(promosID))
            Add(pack, TYPE.EVENT_SKIN, new Vector2(0, pack.posY), Math.Max(0, Server.GetRemainTicksOfCurrentEventSkinPackOffers()));
    }

    public override void HideMe()
    {
        if (IsOpen)
            Closed?.Invoke();
        base.HideMe();
    }
}
