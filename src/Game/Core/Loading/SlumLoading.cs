namespace QProject;

public sealed class SlumLoading(LoadingManager manager)
    : BattleLoading(manager, SceneID.Slum, "Load Slumdog", hasHeavyEffects: true);
