namespace QProject;

/// <summary>The settings of one mini game of the crossbow trial.</summary>
public sealed class MiniEventInfo(int week, int form, int gameplay, int ticketperday, int maxtimebuy, int price,
    int ticketonetimebuy)
{
    public int week = week;
    public int ticketperday = ticketperday;
    /// <summary>Maximum number of ticket purchases per day.</summary>
    public int maxtimebuy = maxtimebuy;
    /// <summary>Gold for one ticket purchase.</summary>
    public int price = price;
    public int ticketonetimebuy = ticketonetimebuy;
    /// <summary>1 and 2 are ticket games, 3 opens crates, 4 is the bullseye game.</summary>
    public int form = form;
    public int gameplay = gameplay;
}
