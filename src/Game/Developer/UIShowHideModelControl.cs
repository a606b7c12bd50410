using Morvane.Engine;

namespace QProject;

public sealed class UIShowHideModelControl : GuiController<UIShowHideModel>
{
    /// <summary>What the panel can hide is another one in each battle.</summary>
    public override void Show(params object[] args)
    {
        if (Screen is not { } panel)
            return;
        panel.goScene = SceneObject.FindFirst<BattlePlace>()?.SceneObject;
        panel.goFence = SceneObject.FindFirst<ObstacleFence>()?.SceneObject;
        panel.goGun = Game.player.OrNull()?.gun.OrNull()?.SceneObject;
        panel.goAllZombie = Game.zombilePool.OrNull()?.SceneObject;
    }
}
