using Morvane.Engine;

namespace QProject;

/// <summary>
/// A progress ring. Its value is set directly, or computed from an amount and a total until the total is reached.
/// </summary>
public sealed partial class QMiniLoading : Component
{
    public Ring foreground;
    public Label des;

    /// <summary>0 as long as no total is known.</summary>
    [Runtime] public float fValueTotal, fRunningValue;
    [Runtime] public bool isRequestShowLoading;

    protected override void OnFirstFrame() => SetFValueOnly(0);

    public void SetFValueOnly(float fv) => foreground.Value = fv;

    public void SetDes(string str) => des.Text = str;

    public void RequestShowLoading() => isRequestShowLoading = true;

    public void ResetCurrent()
    {
        (fValueTotal, fRunningValue, isRequestShowLoading) = (0, 0, false);
        SetFValueOnly(0);
    }

    protected override void OnFrame()
    {
        if (!isRequestShowLoading || fValueTotal == 0)
            return;
        SetFValueOnly(fRunningValue / fValueTotal);
        isRequestShowLoading = fRunningValue < fValueTotal;
    }
}
