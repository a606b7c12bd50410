namespace QProject;

public sealed partial class ControlInfoItemShop
{
    /// <summary>The gun on show takes ammunition that is for sale.</summary>
    /// <param name="gun">Of no use here.</param>
    public bool IsCanBuyMoreAmmo(int gun) => itemConfig is { } shown && GetCurAmmoPrice(shown).Amount >= 0;
}
