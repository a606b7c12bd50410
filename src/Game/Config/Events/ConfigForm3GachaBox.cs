namespace QProject;

public sealed partial class ConfigForm3GachaBox : GConfigDataTable<ConfigForm3GachaBoxRecord>;
