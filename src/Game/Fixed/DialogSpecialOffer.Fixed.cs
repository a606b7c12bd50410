using System.Numerics;
using static QProject.RecommendPackMng;

namespace QProject;

public sealed partial class DialogSpecialOffer
{
    /// <summary>Panels are larger here than elsewhere.</summary>
    const float PanelScale = 1.2f;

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
        foreach (var pack in GetConfigRecommendSet(form)!.GetPacks(promosID))
            AddPack(pack, form, new Vector2(pack.posX, pack.posY));
        foreach (var panel in packsPos.Transform)
            panel.GetComponent<Morvane.Engine.TweenScale>()!.To = new Vector3(PanelScale);
    }
}
