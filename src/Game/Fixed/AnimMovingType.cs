namespace QProject;

/// <summary>On the feet, or on the belly.</summary>
public enum AnimMovingType { Walk = 0, Crawl = 1 }
