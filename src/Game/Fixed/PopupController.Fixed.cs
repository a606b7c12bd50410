namespace QProject;

public sealed partial class PopupController
{
    /// <summary>Whether the map is shown, with nothing open over it.</summary>
    internal static bool CanOpenOnMap => !IsBusy() && IsMapFree();
}
