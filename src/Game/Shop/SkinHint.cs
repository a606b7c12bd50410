namespace QProject;

/// <summary>Tells how to get a skin or a pair of gloves, in one line. For those from a future event it names the day.</summary>
static class SkinHint
{
    public static string Of(SkinRecord skin) => LocalServer.NextWith(skin) is not { } live ? QUtil.GetString(skin.hintID)
        : live == LocalServer.Current ? QUtil.GetString(live.IsForBuyers(skin) ? TextId.SkinForBuyers : live.IsRare(skin) ? TextId.SkinIsRare : TextId.SkinInThisEvent)
        : QUtil.ParseString(TextId.SkinInEventOn, QUtil.DayToString(live.FirstDay));
}
