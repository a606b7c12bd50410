namespace QProject;

/// <summary>How starter offers follow each other: in a fixed order, or chosen by gun and level.</summary>
public enum RecommendSytem { TYPE1 = 0, TYPE2 = 1 }
