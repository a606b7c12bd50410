namespace QProject;

/// <summary>Tells how to get a skin or a pair of gloves, in one line. For those from a future event it names the day.</summary>
static class SkinHint
{
    public static string GetText(SkinRecord skin)
    {
        if (LocalServer.FindNextWith(skin) is not { } liveEvent)
            return QUtil.GetString(skin.hintID);
        if (liveEvent != LocalServer.Current)
            return QUtil.ParseString(TextId.SkinInEventStartingOn, QUtil.DayToString(liveEvent.FirstDay));
        return QUtil.GetString(liveEvent.IsForBuyers(skin) ? TextId.SkinForEventBuyers
            : liveEvent.IsRare(skin) ? TextId.SkinInBigWin
            : TextId.SkinInRunningEvent);
    }
}
