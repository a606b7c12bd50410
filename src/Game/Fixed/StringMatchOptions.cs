namespace GFramework;

/// <summary>How a name has to match.</summary>
[Flags]
public enum StringMatchOptions { Full = 0, StartWith = 1, EndWith = 2, IgnoreCase = 4 }
