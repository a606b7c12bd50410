using Morvane.Engine;

namespace QProject;

/// <summary>Takes its object away where it would stand before the player's eyes.</summary>
public sealed class CustomByPlayerPos : Component
{
    /// <summary>Numbers of the stands at which the object is not wanted.</summary>
    public int[] DeactivePos = [];

    protected override void OnFrame() => Aplly();

    /// <summary>Adapts the scene, once, as soon as it is known where the player stands.</summary>
    public void Aplly()
    {
        if (Battle.GetBattleConfig() is not { } battle)
            return;
        Enabled = false;
        if (DeactivePos.Contains(battle.PlayerPos))
            SceneObject.SetActive(false);
    }
}
