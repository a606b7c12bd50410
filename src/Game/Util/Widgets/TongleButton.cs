using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A toggle button with two faces. The inactive one is hidden by turning it edge-on.</summary>
public sealed partial class TongleButton : Component
{
    public Transform normalMode, hilightMode;
    public int btnTongleId;
    public bool IsNormalGrayMode = true;

    public void ForceSingleMode(bool isGrayMode = true)
    {
        IsNormalGrayMode = isGrayMode;
        normalMode.LocalEulerAngles = new Vector3(0, isGrayMode ? 0 : 90, 0);
        hilightMode.LocalEulerAngles = new Vector3(0, isGrayMode ? 90 : 0, 0);
    }

    public bool IsHilightMode() => !IsNormalGrayMode;

    [Message]
    public void ButtonOnClick() => QMessageBox.instance.RateStarBoxHandle(btnTongleId, IsNormalGrayMode);
}
