namespace QProject;

/// <summary>A purchase as a store reports it.</summary>
/// <param name="Id">Id of the product.</param>
/// <param name="receipt">The store's receipt: a JSON object that contains the purchase as a text. Empty if there is none.</param>
public sealed record PurchasedItem(string Id, string receipt = "");
