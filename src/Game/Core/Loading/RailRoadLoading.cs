namespace QProject;

public sealed class RailRoadLoading(LoadingManager manager, string sceneName = "")
    : BattleLoading(manager, SceneID.RailRoad, "Load RailRoad", sceneName);
