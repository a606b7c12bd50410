namespace QProject;

public sealed partial class QMiniLoading
{
    /// <summary>The first total holds until a reset.</summary>
    public void SetValueTotal(float fv)
    {
        if (fValueTotal == 0)
            fValueTotal = fv;
    }

    public void SetRunningValue(float fv) => fRunningValue = fv;
}
