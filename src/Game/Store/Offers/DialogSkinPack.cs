using System.Numerics;
using static QProject.RecommendPackMng;

namespace QProject;

/// <summary>
/// The skins of the live event, at full price or on sale. The dialog for the event's login reward sets
/// <see cref="PackId"/>, shows this one, and closes with it.
/// </summary>
public sealed class DialogSkinPack : OfferDialog
{
    const int TitleOffer = 1;

    /// <summary>Id of the displayed offer. The more expensive skin is in 1.</summary>
    public int PackId = TitleOffer;

    /// <summary>Called when the dialog closes, so that its host closes, too.</summary>
    public event Action? Closed;

    /// <summary>Fills the dialog, also again when a sale has ended.</summary>
    public void SetUp()
    {
        Open(GetConfigRecommendSet(TYPE.EVENT_SKIN)!.Offers.GetConfigById(TitleOffer));
        InitAllPacks(PackId);
        DialogPromoEffect();
    }

    void InitAllPacks(int promosID)
    {
        foreach (var pack in GetConfigRecommendSet(TYPE.EVENT_SKIN)!.GetPacks(promosID))
            AddPack(pack, TYPE.EVENT_SKIN, new Vector2(0, pack.posY), Math.Max(0, Server.GetRemainTicksOfCurrentEventSkinPackOffers()));
    }

    public override void HideMe()
    {
        if (IsOpen)
            Closed?.Invoke();
        base.HideMe();
    }
}
