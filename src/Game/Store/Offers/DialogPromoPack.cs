using System.Numerics;
using static QProject.RecommendPackMng;

namespace QProject;

/// <summary>
/// One pack of one offer. It closes by itself when the pack is bought or the offer has run out; a starter offer that begins anew goes on in it.
/// </summary>
public sealed class DialogPromoPack : OfferDialog
{
    RecommendRecord promosCof;
    RecommendPackRecord shown;
    TYPE curPackType;

    /// <param name="forcePackIndex">The place of the pack among those still to be had; -1 for the cheapest.</param>
    public void ShowMe(TYPE packType, int packid, int forcePackIndex)
    {
        if (GetConfigRecommendSet(packType)?.Offers.GetConfigById(packid) is not { } offer || IsOver(packType, packid)
            || Game.GetPromoRecommend(packid, (int)packType) is not { Count: > 0 } packs)
        {
            PopupController.Instance?.Pop();
            return;
        }
        int place = forcePackIndex >= 0 && forcePackIndex < packs.Count ? forcePackIndex : GetPackIndexWithLowestPrice(packs);
        (promosCof, shown, curPackType) = (offer, packs[place], packType);
        Open(offer);
        // The dialog itself tells the time.
        Add(shown, packType, new Vector2(0, shown.posY));
        DialogPromoEffect();
        ControlMap2D.packBlacklist.Add(GetUniqueID(packType, packid, place));
    }

    /// <summary>The offer was bought, or has run out, while its dialog waited for its turn.</summary>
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
