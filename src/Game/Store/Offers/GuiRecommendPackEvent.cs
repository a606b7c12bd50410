using Morvane.Engine;

namespace QProject;

/// <summary>Shows all current offers side by side, over the map.</summary>
public sealed class GuiRecommendPackEvent : Component
{
    public SceneObject Container;
    public ScrollView scroll;
    public PromoPackObject PromoPackTemplate;

    public void Show()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_RECOMMENDPACK;
        Screens.ShowShow(SceneObject);
        Init();
    }

    /// <summary>Creates the packs again. Closes the window if there are none.</summary>
    public void Init()
    {
        Container.Transform.DestroyChildren();
        var offers = Game.recommendPackManager.GetShownOffers();
        foreach (var offer in offers)
            foreach (var pack in RecommendPackMng.GetShownPacks(offer))
                PromoPackTemplate.SceneObject.Copy(Container.Transform).GetComponent<PromoPackObject>()!
                    .InitInfo(pack, offer.type, RecommendPackMng.GetRemainTicks(offer));
        if (offers.Count == 0)
            Hide();
        else
            StartRoutine(ScrollToBeginning());
    }

    IEnumerator<Wait> ScrollToBeginning()
    {
        yield return Wait.FrameEnd;
        scroll.ResetPosition();
    }

    void Hide()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_RECOMMENDPACK)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        Screens.HideHide(SceneObject);
    }

    [Message] void OnBtnExitClick() => Hide();
}
