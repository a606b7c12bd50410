namespace QProject;

/// <summary>A screen whose widgets are turned edge-on when it is hidden, in place of being shrunk.</summary>
public interface IHiddenByTurning;
