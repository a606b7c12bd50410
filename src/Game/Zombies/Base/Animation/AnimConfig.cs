namespace QProject;

/// <summary>The paths of an animation set's tables.</summary>
/// <param name="isNeedLoaded">
/// Whether the tables are loaded at the start and kept. Others are loaded with the first zombie that needs them.
/// </param>
public sealed record AnimConfig(string animMapFilename, string animStateFilename, string animTransFilename, bool isNeedLoaded);
