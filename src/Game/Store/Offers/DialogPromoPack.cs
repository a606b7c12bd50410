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
    RecommendPackRecord shown;
    TYPE curPackType;

    /// <param name="forcePackIndex">Index of the pack among those that are still available; -1 for the cheapest.</param>
    public void ShowMe(TYPE packType, int packid, int forcePackIndex)
    {
        if (GetConfigRecommendSet(packType)?.Offers.GetConfigById(packid) is not { } offer || IsOver(packType, packid)
            || Game.GetPromoRecommend(packid, (int)packType) is not { Count: > 0 } packs)
        {
            PopupController.Instance?.Pop();
            return;
        }
        int index = forcePackIndex >= 0 && forcePackIndex < packs.Count ? forcePackIndex : GetPackIndexWithLowestPrice(packs);
        (promosCof, shown, curPackType) = (offer, packs[index], packType);
        Open(offer);
        // The pack needs no countdown, because the dialog has one.
        Add(shown, packType, new Vector2(0, shown.posY));
        DialogPromoEffect();
        ControlMap2D.packBlacklist.Add(GetUniqueID(packType, packid, index));
    }

    /// <summary>Whether the offer was bought or has expired while its dialog was in the queue.</summary>
    static bool IsOver(TYPE packType, int packid) => packType is TYPE.STARTER or TYPE.SPECIALOFFERS or TYPE.SPECIALOFFERSFORM2
        && !Game.recommendPackManager.GetStarterAndSpeicalOffer().Contains(new(packType, packid));

    protected override void OnFrame()
    {
        if (!IsOpen)
            return;
        if (Game.IsBoughtPackInPromoType(promosCof.id, shown.index, (int)curPackType))
            HideMe();
        else if (promosCof.lifeTime > 0)
            FollowStarterOffer(promosCof);
        else if (curPackType == TYPE.SPECIALOFFERS)
            ShowOrClose(Server.GetRemainTicksOfCurrentSpecialOffers());
    }

    void ShowOrClose(long left)
    {
        ShowTimeLeft(left);
        if (left <= 0)
            HideMe();
    }

    void FollowStarterOffer(RecommendRecord offer)
    {
        if (TicksLeft(Record.lastTimeOpenPromoPack, offer) <= 0)
            Screens.bigMap!.EndStarterOffer();
        ShowOrClose(Record.curPromo == offer.id ? TicksLeft(Record.lastTimeOpenPromoPack, offer) : 0);
    }
}
