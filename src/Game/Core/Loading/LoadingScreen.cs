using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows the destination while a battle loads, and handles the click that starts it.
/// Fades together with the picture behind it.
/// </summary>
public sealed class LoadingScreen : Component
{
    public Label? place, mission;

    protected override void OnCreated() => LoadingManager.instance.LoadingSceneStart += ShowLocationName;

    void ShowLocationName()
    {
        bool isBattle = Game.curSceneID != SceneID.Map;
        if (place != null)
            place.Text = isBattle && Game.GetCurrentLocation() is { } location ? QUtil.GetString(location.nameIDAtPos) : "";
        if (mission != null)
            mission.Text = isBattle && Game.Mode.IsCampaign
                ? string.Format(QUtil.GetString(TextId.MissionNumber), Game.GetCurMissionSelect().battleInfoID)
                : "";
    }

    protected override void OnFrame()
    {
        float coverAlpha = TransitionManager.instance?.CoverAlpha ?? 0;
        GetComponent<Widget>()?.Alpha = coverAlpha;
        if (coverAlpha == 0 && LoadingManager.instance.IsFinished())
            SceneObject.SetActive(false);
    }

    [Message] void OnTouchToPlay() => LoadingManager.instance.OnTouchToPlay();
}
