namespace QProject;

static class WeightedRandom
{
    /// <summary>
    /// Draws a row by its weight. Returns null only if all weights are 0. Weights
    /// should be integers, because the draw is one.
    /// </summary>
    public static TRecord? From<TRecord>(List<TRecord> rows, Func<TRecord, float> weight, float weightSum) where TRecord : class
    {
        float roll = QSystem.random.Next(0, (int)weightSum);
        foreach (var row in rows)
            if ((roll -= weight(row)) < 0)
                return row;
        return null;
    }
}
