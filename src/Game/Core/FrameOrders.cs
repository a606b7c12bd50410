namespace QProject;

/// <summary>
/// Who works before whom within a frame: lower numbers first, everybody else at 0. Whoever needs an order has it here, with the
/// reason.
/// </summary>
public static class FrameOrders
{
    /// <summary>The view turns first: guns and the battle screen aim where the player looks in this very frame.</summary>
    public const int View = -30;

    /// <summary>
    /// A shot hits in the frame after its trigger. The trigger is pulled by the battle screen: were the gun later, the shot would
    /// hit in the same frame, before its flash was seen.
    /// </summary>
    public const int Gun = -20;

    /// <summary>
    /// It compares frame numbers that the gun has set (trails in the next frame, the count of kills in the one after that) and
    /// must see each frame, before zombies settle what hit them.
    /// </summary>
    public const int BattleScreen = -10;
}
