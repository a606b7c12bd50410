using Morvane.Engine;

namespace QProject;

/// <summary>Hides its object in battles where it would block the player's view.</summary>
public sealed class CustomByPlayerPos : Component
{
    /// <summary>Player positions for which the object is hidden.</summary>
    public int[] DeactivePos = [];

    protected override void OnFrame() => Aplly();

    /// <summary>Hides the object if necessary, once, as soon as the player's position is known.</summary>
    public void Aplly()
    {
        if (Battle.GetBattleConfig() is not { } battle)
            return;
        Enabled = false;
        if (DeactivePos.Contains(battle.PlayerPos))
            SceneObject.SetActive(false);
    }
}
