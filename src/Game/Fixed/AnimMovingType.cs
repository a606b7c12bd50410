namespace QProject;

public enum AnimMovingType { Walk = 0, Crawl = 1 }
