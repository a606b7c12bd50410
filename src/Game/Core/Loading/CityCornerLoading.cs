namespace QProject;

public sealed class CityCornerLoading(LoadingManager manager)
    : BattleLoading(manager, SceneID.City_Corner, "Load City Corner");
