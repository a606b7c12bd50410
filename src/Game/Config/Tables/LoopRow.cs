namespace GFramework;

/// <summary>Continues a column past the last written row by the steps of a table's loop row.</summary>
public static class LoopRow
{
    /// <summary>A sum that wraps around below zero becomes the highest there is.</summary>
    public static int Continue(int last, int? step, int further)
    {
        int sum = last + (step ?? 0) * further;
        return step != null && sum < 0 ? int.MaxValue : sum;
    }
}
