using Morvane.Engine;

namespace QProject;

/// <summary>The live event and the crossbow trial, as far as they concern this player.</summary>
public sealed partial class ServerConfigManager
{
    /// <summary>The live event is on, and for this player.</summary>
    public bool isSpecEventValid;
    public DateTime startSpecEvent, endSpecEvent;
    /// <summary>Countries with ";" between them, or "ALL".</summary>
    public string lazyEventForCountries = "";
    /// <summary>Groups of players, each of which gets its own variant of the event's bundle.</summary>
    [Runtime] public List<string> lazyEventSegmentInfos = [];
    /// <summary>The event's equipment pack; -1 for none.</summary>
    public int eventEquipmentPackId = -1;

    /// <summary>When the next crossbow trial begins, if the server has announced one.</summary>
    public DateTime eventWillStart;

    /// <summary>One of the mini games is open.</summary>
    public bool isMonkeyEventValid => Array.Exists(miniGames, static game => game.isVisible);

    /// <summary>Whom the server wants to offer which mini game, in the order in which they are tried.</summary>
    [Runtime] public List<MonkeyEventSegment> listMonkeyEventSegments = [];

    [Runtime] public MiniGame[] miniGames = [new(), new(), new(), new()];

    /// <param name="week">One of the four; there is none for <see cref="MiniEventWeek.None"/>.</param>
    public MiniGame MiniGameOf(MiniEventWeek week) => miniGames[(int)week - 1];

    /// <summary>What all open mini games sell, each followed by a semicolon.</summary>
    public string GetSellingTypeOfCurrentMinigame() =>
        isMonkeyEventValid ? string.Concat(miniGames.Where(static game => game.isVisible).Select(static game => $"{game.sellingType};")) : "";
}
