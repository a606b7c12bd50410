namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ControlItemSkin
{
    public void SetTargetShopIndex(int target) => TargetShopIndex = target;
}
