namespace QProject;

/// <summary>A name and its number.</summary>
public sealed record MiniObjStringInt(string strValue, int intValue);
