namespace QProject;

public sealed class BiolabLoading(LoadingManager manager)
    : BattleLoading(manager, SceneID.Biolab, "Load Biolab", hasHeavyEffects: true);
