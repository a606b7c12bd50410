namespace QProject;

public sealed partial class ControlInfoItemShop
{
    /// <summary>Whether ammunition for the gun on show can be bought.</summary>
    /// <param name="gun">Not used.</param>
    public bool IsCanBuyMoreAmmo(int gun) => itemConfig is { } shown && GetCurAmmoPrice(shown).Amount >= 0;
}
