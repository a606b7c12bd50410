namespace QProject;

/// <summary>
/// The order in which components are updated within a frame: lower numbers first, 0 for all that are not listed.
/// Every exception is here, with its reason.
/// </summary>
public static class FrameOrders
{
    /// <summary>
    /// The view is updated first, so that guns and the battle screen aim where the player looks in the same frame.
    /// </summary>
    public const int View = -30;

    /// <summary>
    /// A shot hits in the frame after the battle screen has pulled the trigger. If the gun were updated after the battle
    /// screen, the shot would hit in the same frame, before its muzzle flash is visible.
    /// </summary>
    public const int Gun = -20;

    /// <summary>
    /// Must run in every frame, because it compares frame numbers that the gun has set (tracers in the next frame, the kill
    /// count in the one after that). Must run before zombies process their hits.
    /// </summary>
    public const int BattleScreen = -10;
}
