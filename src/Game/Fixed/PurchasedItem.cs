namespace QProject;

/// <summary>A purchase as a store reports it.</summary>
/// <param name="Id">The product.</param>
/// <param name="receipt">The store's proof, an object with the purchase inside as a text; empty without one.</param>
public sealed record PurchasedItem(string Id, string receipt = "");
