using Morvane.Engine;

namespace QProject;

/// <summary>Says where the way leads while a battle loads, and hears the touch that begins it.</summary>
public sealed class LoadingScreen : Component
{
    public Label? place, mission;

    protected override void OnEnabled()
    {
        var game = Game;
        bool isBattle = game.curSceneID != SceneID.Map;
        if (place != null)
            place.Text = isBattle && game.GetCurPlace() is { } there ? QUtil.GetString(there.nameIDAtPos) : "";
        if (mission != null)
            mission.Text = isBattle && game.Mode.IsCampaign ? string.Format(QUtil.GetString(TextId.MissionNumber), game.GetCurMissionSelect().battleInfoID) : "";
    }

    [Message] void OnTouchToPlay() => LoadingManager.instance.OnTouchToPlay();
}
