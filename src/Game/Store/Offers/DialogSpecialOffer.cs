using static QProject.RecommendPackMng;

namespace QProject;

/// <summary>
/// Shows all packs of a special offer until the time that the server has set. The next time, it shows the next offer.
/// </summary>
public sealed partial class DialogSpecialOffer : OfferDialog
{
    /// <summary>SPECIALOFFERS or SPECIALOFFERSFORM2.</summary>
    public TYPE form = TYPE.SPECIALOFFERS;

    bool IsFirstForm => form == TYPE.SPECIALOFFERS;

    long Left => IsFirstForm ? Server.GetRemainTicksOfCurrentSpecialOffers() : Server.GetRemainTicksOfCurrentSpecialOffersForm2();

    ref int CurrentOffer => ref IsFirstForm ? ref Game.specialOfferCurrentId : ref Game.specialOfferForm2CurrentId;

    protected override void OnFrame()
    {
        if (!IsOpen)
            return;
        ShowTimeLeft(Left);
        if (Left > 0)
            return;
        if (IsFirstForm)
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
