namespace QProject;

public sealed partial class QMiniLoading
{
    /// <summary>Sets the total. Later calls are ignored until a reset.</summary>
    public void SetValueTotal(float fv)
    {
        if (fValueTotal == 0)
            fValueTotal = fv;
    }

    public void SetRunningValue(float fv) => fRunningValue = fv;
}
