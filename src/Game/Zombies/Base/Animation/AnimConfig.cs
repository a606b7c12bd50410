namespace QProject;

/// <summary>Where the tables of an animation set lie.</summary>
/// <param name="isNeedLoaded">Read at the start and kept; the others come with the first zombie that needs them.</param>
public sealed record AnimConfig(string animMapFilename, string animStateFilename, string animTransFilename, bool isNeedLoaded);
