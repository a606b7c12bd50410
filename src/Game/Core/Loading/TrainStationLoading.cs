namespace QProject;

public sealed class TrainStationLoading(LoadingManager manager)
    : BattleLoading(manager, SceneID.Subway_Station, "Load Subway", hasHeavyEffects: true);
