using Morvane.Engine;

namespace QProject;

public sealed partial class ControlShop
{
    public void RefreshItemLastClick() => ctrItmShopLastClick.OrNull()?.Refresh();

    public void InitEquip() => EquipItemRefresh();

    /// <summary>Plays the opening animation of the screen again.</summary>
    [Message] public void ShowEff() => GFramework.Utils.ReplayTweens(SceneObject, 1);
}
