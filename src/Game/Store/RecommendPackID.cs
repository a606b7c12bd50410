namespace QProject;

/// <summary>Identifies an offer by its kind and its id.</summary>
public sealed record RecommendPackID(RecommendPackMng.TYPE type, int packID);
