namespace QProject;

static class WeightedDraw
{
    /// <summary>
    /// Draws a row by its weight. Returns null only if all weights are 0. Weights
    /// should be integers, because the draw is one.
    /// </summary>
    public static TRecord? From<TRecord>(List<TRecord> rows, Func<TRecord, float> weight, float sum) where TRecord : class
    {
        float draw = QSystem.random.Next(0, (int)sum);
        foreach (var row in rows)
            if ((draw -= weight(row)) < 0)
                return row;
        return null;
    }
}
