namespace QProject;

public sealed partial class PaymentController
{
    static readonly int[] templateDollars = [1, 2, 4, 5, 6, 8, 10, 15, 20, 28, 30, 40, 50, 90, 100];

    /// <summary>The product ids in stores, each at the index of its <see cref="PurchaseItems"/>.</summary>
    public static IReadOnlyList<string> items =>
        [.. Enum.GetValues<PurchaseItems>().Where(static item => item >= 0).Order().Select(static item => Products.GetConfigByItem(item)!.id)];

    /// <summary>Products that are never sold. Their only purpose is to get prices from stores in the local format.</summary>
    public static IReadOnlyList<string> listTemplatePrices { get; } = [.. templateDollars.Select(static dollars => $"r.undead.template.{dollars}usd")];

    /// <summary>The same products by their prices in US dollars.</summary>
    public static IReadOnlyDictionary<float, string> templatePrice { get; } =
        templateDollars.Zip(listTemplatePrices).ToDictionary(static pair => (pair.First * 100 - 1) / 100f, static pair => pair.Second);
}
