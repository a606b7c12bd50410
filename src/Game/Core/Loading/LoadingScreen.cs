using Morvane.Engine;

namespace QProject;

/// <summary>Says where the way leads while a battle loads, and hears the touch that begins it.</summary>
public sealed class LoadingScreen : Component
{
    public Label? place, mission;

    protected override void OnEnabled()
    {
        var game = QSystem.instance;
        bool isBattle = game.curSceneID != SceneID.Map;
        var selected = isBattle ? game.GetCurMissionSelect() : default;
        var position = isBattle ? ConfigManager.instance.configPosition.GetConfigByID(selected.idPosition) : null;
        if (place != null)
            place.Text = position == null ? "" : QUtil.GetString(position.nameIDAtPos);
        if (mission != null)
            mission.Text = isBattle && game.missiontype == MissionType.Normal ? string.Format(QUtil.GetString("Mission {0}", true), selected.battleInfoID) : "";
    }

    [Message] void OnTouchToPlay() => LoadingManager.instance.OnTouchToPlay();
}
