namespace QProject;

/// <summary>Called when an ability has hit every zombie in reach.</summary>
public delegate void OnfinishedUserSpAb();
