namespace QProject;

public sealed partial class ControlItemSkin
{
    public void SetTargetShopIndex(int target) => TargetShopIndex = target;
}
