using Morvane.Engine;

namespace QProject;

public sealed partial class ControlShop
{
    public void RefreshItemLastClick() => ctrItmShopLastClick.OrNull()?.Refresh();
}
