using System.Numerics;
using static QProject.RecommendPackMng;

namespace QProject;

/// <summary>
/// Shows a pack of an offer. Closes by itself when the pack was bought or the offer has expired, but
/// stays open if a starter offer starts again.
/// </summary>
public sealed class DialogPromoPack : OfferDialog
{
    RecommendRecord promosCof;
    RecommendPackRecord shownPack;
    TYPE curPackType;

    /// <param name="forcePackIndex">Index of the pack among those that are still available; -1 for the cheapest.</param>
    public void ShowMe(TYPE packType, int offerId, int forcePackIndex)
    {
        if (GetConfigRecommendSet(packType)?.Offers.GetConfigById(offerId) is not { } offer || HasEnded(packType, offerId)
            || Game.GetPromoRecommend(offerId, (int)packType) is not { Count: > 0 } packs)
        {
            PopupController.Instance?.Pop();
            return;
        }
        int index = forcePackIndex >= 0 && forcePackIndex < packs.Count ? forcePackIndex : GetPackIndexWithLowestPrice(packs);
        (promosCof, shownPack, curPackType) = (offer, packs[index], packType);
        Open(offer);
        // The pack needs no countdown, because the dialog has one.
        AddPack(shownPack, packType, new Vector2(0, shownPack.posY));
        DialogPromoEffect();
        ControlMap2D.packBlacklist.Add(GetUniqueID(packType, offerId, index));
    }

    /// <summary>Whether the offer was bought or has expired while its dialog was in the queue.</summary>
    static bool HasEnded(TYPE packType, int offerId) => packType is TYPE.STARTER or TYPE.SPECIALOFFERS or TYPE.SPECIALOFFERSFORM2
        && !Game.recommendPackManager.GetStarterAndSpeicalOffer().Contains(new(packType, offerId));

    protected override void OnFrame()
    {
        if (!IsOpen)
            return;
        if (Game.IsBoughtPackInPromoType(promosCof.id, shownPack.index, (int)curPackType))
            HideMe();
        else if (promosCof.lifeTime > 0)
            UpdateStarterOffer(promosCof);
        else if (curPackType == TYPE.SPECIALOFFERS)
            UpdateTimeLeft(Server.GetRemainTicksOfCurrentSpecialOffers());
    }

    void UpdateTimeLeft(long ticksLeft)
    {
        ShowTimeLeft(ticksLeft);
        if (ticksLeft <= 0)
            HideMe();
    }

    void UpdateStarterOffer(RecommendRecord offer)
    {
        if (GetTicksLeft(Record.lastTimeOpenPromoPack, offer) <= 0)
            Screens.bigMap!.EndStarterOffer();
        UpdateTimeLeft(Record.curPromo == offer.id ? GetTicksLeft(Record.lastTimeOpenPromoPack, offer) : 0);
    }
}
