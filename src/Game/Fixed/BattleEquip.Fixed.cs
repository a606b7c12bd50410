using Morvane.Engine;

namespace QProject;

public sealed partial class BattleEquip
{
    /// <summary>Opens the shop at the gun that was viewed last.</summary>
    [Message] public void OnChangeGunClick() => Screens.controlShop.ShowShop();

    /// <summary>Whether the player has any gloves.</summary>
    public bool IsHandSkin() => Record.listHandSkin is { Count: > 0 };

    /// <summary>Plays the opening animation of the screen again.</summary>
    [Message] public void ShowEff() => GFramework.Utils.ReplayTweens(SceneObject, 1, 1002);
}
