namespace QProject;

public sealed class ARLoading(LoadingManager manager)
    : BattleLoading(manager, SceneID.ARMap01, "Load Slumdog", hasHeavyEffects: true);
