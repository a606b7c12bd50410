namespace QProject;

/// <summary>The street has two views, each a scene of its own.</summary>
public sealed class ChinaTownLoading(LoadingManager manager, SceneID sceneID = SceneID.ChinaTown, string sceneName = "")
    : BattleLoading(manager, sceneID, "Load ChinaTown", sceneName, hasHeavyEffects: true);
