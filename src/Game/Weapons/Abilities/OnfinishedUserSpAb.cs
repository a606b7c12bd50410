namespace QProject;

/// <summary>An ability has hit everybody whom it reaches.</summary>
public delegate void OnfinishedUserSpAb();
