using Morvane.Engine;

namespace QProject;

public sealed partial class BattleEquip
{
    /// <summary>Into the shop, at the gun that was looked at last.</summary>
    [Message] public void OnChangeGunClick() => Screens.controlShop.ShowShop();

    /// <summary>The player has gloves to choose from.</summary>
    public bool IsHandSkin() => Record.listHandSkin is { Count: > 0 };

    /// <summary>The screen comes in once more.</summary>
    [Message] public void ShowEff() => GFramework.Utils.ReplayTweens(SceneObject, 1, 1002);
}
