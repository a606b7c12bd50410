using Morvane.Engine;

namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ControlShop
{
    public void RefreshItemLastClick() => ctrItmShopLastClick.OrNull()?.Refresh();
}
