namespace QProject;

public sealed class BridgeLoading(LoadingManager manager)
    : BattleLoading(manager, SceneID.Bridge, "Load Bridge", hasHeavyEffects: true);
