namespace QProject;

/// <summary>A text and a number.</summary>
public sealed record MiniObjStringInt(string strValue, int intValue);
