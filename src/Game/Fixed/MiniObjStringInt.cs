namespace QProject;

// Callers outside the game rely on these names.

/// <summary>A name and its number.</summary>
public sealed record MiniObjStringInt(string strValue, int intValue);
