namespace QProject;

/// <summary>A sale for a country and a few weeks, with special labels on the packs. None is planned.</summary>
public static partial class StoreSaleoffController
{
    public static bool IsShowLabelSaleoff() => false;
}
