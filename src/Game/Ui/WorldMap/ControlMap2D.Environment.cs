using Morvane.Engine;

namespace QProject;

// Effects on the map, and other updates in each frame.
public sealed partial class ControlMap2D
{
    public SceneObject Enviroments_Flame, Enviroments_Snow, Enviroments_Cloud;

    protected override void OnFrame()
    {
        UpdateOffers();
        UpdateFreeSpin();
        UpdateEnvironment();
        UpdateNotiInviteFriend();
        UpdateMoneyEventButtonStatus();
    }

    void UpdateEnvironment()
    {
        bool isOnMap = Game.curSceneID == SceneID.Map;
        SetVisible(Enviroments_Flame, isOnMap && QSystem.useMapEffect_Flame);
        SetVisible(Enviroments_Snow, isOnMap && QSystem.useMapEffect_Snow);
        SetVisible(Enviroments_Cloud, isOnMap && QSystem.useMapEffect_Cloud);
        if (isOnMap && QSystem.useMapEffect_Scanner && !QTutorialManager.isTutorialPlay)
            Scan();
    }

    static void SetVisible(SceneObject effect, bool isVisible)
    {
        if (effect.ActiveSelf != isVisible)
            effect.SetActive(isVisible);
    }
}
