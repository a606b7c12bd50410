namespace QProject;

/// <summary>An offer of a kind.</summary>
public sealed record RecommendPackID(RecommendPackMng.TYPE type, int packID);
