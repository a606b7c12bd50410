namespace QProject;

/// <summary>How a skin or a pair of gloves is won, in one line. What an event brings has a day.</summary>
static class SkinHint
{
    public static string Of(SkinRecord skin) => LocalServer.NextWith(skin) is not { } live ? QUtil.GetString(skin.hintID)
        : live == LocalServer.Current ? QUtil.GetString(live.IsForBuyers(skin) ? TextId.SkinForBuyers : live.IsRare(skin) ? TextId.SkinIsRare : TextId.SkinInThisEvent)
        : QUtil.ParseString(TextId.SkinInEventOn, QUtil.DayToString(live.FirstDay));
}
