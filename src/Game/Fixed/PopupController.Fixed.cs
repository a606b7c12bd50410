namespace QProject;

public sealed partial class PopupController
{
    /// <summary>The player looks at the map, and at nothing over it.</summary>
    internal static bool CanOpenOnMap => !IsBusy() && IsMapFree();
}
