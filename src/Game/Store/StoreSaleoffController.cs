namespace QProject;

/// <summary>A sale for one country and a few weeks, with labels of its own on the packs. No such sale is planned.</summary>
public static partial class StoreSaleoffController
{
    public static bool IsShowLabelSaleoff() => false;
}
