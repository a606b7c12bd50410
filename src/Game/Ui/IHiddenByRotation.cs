namespace QProject;

/// <summary>A screen that is hidden by turning its widgets edge-on instead of scaling them down.</summary>
public interface IHiddenByRotation;
