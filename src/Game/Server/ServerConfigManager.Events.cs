using Morvane.Engine;

namespace QProject;

// The live event and the crossbow trial, as they apply to this player.
public sealed partial class ServerConfigManager
{
    /// <summary>Whether the live event is active for this player.</summary>
    public bool isSpecEventValid;
    public DateTime startSpecEvent, endSpecEvent;
    /// <summary>Countries, separated by ";", or "ALL".</summary>
    public string lazyEventForCountries = "";
    /// <summary>Segments of players. Each gets its own variant of the event's bundle.</summary>
    [Runtime] public List<string> lazyEventSegmentInfos = [];
    /// <summary>The event's equipment pack; -1 for none.</summary>
    public int eventEquipmentPackId = -1;

    /// <summary>Start of the next crossbow trial, if the server has announced one.</summary>
    public DateTime eventWillStart;

    /// <summary>Whether any of the mini games is open.</summary>
    public bool isMonkeyEventValid => Array.Exists(miniGames, static game => game.isVisible);

    /// <summary>The segments of players, and the mini game for each, in the order in which they are checked.</summary>
    [Runtime] public List<MonkeyEventSegment> listMonkeyEventSegments = [];

    [Runtime] public MiniGame[] miniGames = [new(), new(), new(), new()];

    /// <param name="week">One of the four weeks, not <see cref="MiniEventWeek.None"/>.</param>
    public MiniGame GetMiniGame(MiniEventWeek week) => miniGames[(int)week - 1];

    /// <summary>Returns the ticket types that the open mini games sell, each followed by a semicolon.</summary>
    public string GetSellingTypeOfCurrentMinigame() =>
        isMonkeyEventValid ? string.Concat(miniGames.Where(static game => game.isVisible).Select(static game => $"{game.sellingType};")) : "";
}
