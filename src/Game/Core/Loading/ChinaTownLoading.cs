namespace QProject;

/// <summary>The street has two views, each with its own scene.</summary>
public sealed class ChinaTownLoading(LoadingManager manager, SceneID sceneID = SceneID.ChinaTown, string sceneName = "")
    : BattleLoading(manager, sceneID, "Load ChinaTown", sceneName, hasHeavyEffects: true);
