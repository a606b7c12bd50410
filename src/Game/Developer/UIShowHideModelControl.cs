using Morvane.Engine;

namespace QProject;

public sealed class UIShowHideModelControl : GuiController<UIShowHideModel>
{
    /// <summary>
    /// Finds the objects that the panel can hide, which differ per battle. Hidden ones
    /// cannot be found, so known ones are kept.
    /// </summary>
    public override void Show(params object[] args)
    {
        if (Screen is not { } panel)
            return;
        panel.goScene = panel.goScene.OrNull() ?? SceneObject.FindFirst<BattlePlace>()?.SceneObject;
        panel.goFence = panel.goFence.OrNull() ?? SceneObject.FindFirst<ObstacleFence>()?.SceneObject;
        panel.goGun = Game.player.OrNull()?.gun.OrNull()?.SceneObject;
        panel.goAllZombie = Game.zombilePool.OrNull()?.SceneObject;
        panel.Refresh();
    }
}
