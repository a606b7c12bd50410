using Morvane.Engine;

namespace QProject;

public sealed partial class ServerConfigManager
{
    /// <summary>The server has a pop-up of its own, whose pictures come later.</summary>
    public bool hasSpecialPopupFromServer;
    [Runtime] public Atlas? popupImageAtlas;
}
