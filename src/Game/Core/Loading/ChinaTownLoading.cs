namespace QProject;

/// <summary>Loads the street in Chinatown, which has two views, each with its own scene.</summary>
public sealed class ChinaTownLoading(LoadingManager manager, SceneID sceneID = SceneID.ChinaTown, string sceneName = "")
    : BattleLoading(manager, sceneID, "Load ChinaTown", sceneName, hasHeavyEffects: true);
