namespace GFramework;

/// <summary>Extrapolates a column past the end of the table, with the steps in the table's loop row.</summary>
public static class LoopRow
{
    /// <summary>Returns the value after a number of further steps. An overflow below zero becomes the maximum.</summary>
    public static int Extrapolate(int last, int? step, int stepCount)
    {
        int sum = last + (step ?? 0) * stepCount;
        return step != null && sum < 0 ? int.MaxValue : sum;
    }
}
