using System.Numerics;
using static QProject.RecommendPackMng;

namespace QProject;

/// <summary>All packs of the server's special offer of a form, for as long as the server says. The next showing brings the next offer.</summary>
public sealed class DialogSpecialOffer : OfferDialog
{
    /// <summary>SPECIALOFFERS or SPECIALOFFERSFORM2.</summary>
    public TYPE form = TYPE.SPECIALOFFERS;

    /// <summary>Panels are larger here than elsewhere.</summary>
    const float PanelScale = 1.2f;

    bool IsFirst => form == TYPE.SPECIALOFFERS;

    long Left => IsFirst ? Server.GetRemainTicksOfCurrentSpecialOffers() : Server.GetRemainTicksOfCurrentSpecialOffersForm2();

    public void ShowMe()
    {
        ref int current = ref CurrentOffer;
        current = Math.Max(0, current);
        var offer = GetConfigRecommendSet(form)!.Offers.GetConfigById(current);
        Open(offer);
        if (offer != null)
            InitAllPacks(offer.id);
        DialogPromoEffect();
    }

    void InitAllPacks(int promosID)
    {
        foreach (var pack in GetConfigRecommendSet(form)!.PacksOf(promosID))
            Add(pack, form, new Vector2(pack.posX, pack.posY));
        foreach (var panel in packsPos.Transform)
            panel.GetComponent<Morvane.Engine.TweenScale>()!.To = new Vector3(PanelScale);
    }

    ref int CurrentOffer => ref IsFirst ? ref Game.specialOfferCurrentId : ref Game.specialOfferForm2CurrentId;

    protected override void OnFrame()
    {
        if (!IsOpen)
            return;
        ShowTimeLeft(Left);
        if (Left > 0)
            return;
        if (IsFirst)
            Server.hasSpecialOfferFromServer = false;
        else
            Server.hasSpecialOfferForm2FromServer = false;
        HideMe();
    }

    public override void HideMe()
    {
        if (IsOpen)
            CurrentOffer++;
        base.HideMe();
    }
}
