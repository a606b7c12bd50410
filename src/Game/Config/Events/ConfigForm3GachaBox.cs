namespace QProject;

/// <summary>The crates of the crossbow trial.</summary>
public sealed partial class ConfigForm3GachaBox : GConfigDataTable<ConfigForm3GachaBoxRecord>;
