namespace GFramework;

/// <summary>How much of a name must fit.</summary>
[Flags]
public enum StringMatchOptions { Full = 0, StartWith = 1, EndWith = 2, IgnoreCase = 4 }
