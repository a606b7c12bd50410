namespace Morvane.Engine;

/// <summary>
/// Sorts by panel, depth and order of insertion. If the keys are the same as last time, the last result is reused.
/// </summary>
sealed class DrawOrder
{
    const int DepthBits = 20, IndexBits = 24;

    long[] keys = new long[64], lastKeys = [], sorted = [];
    int[] order = [];
    int lastCount;

    public int Count { get; private set; }

    public int this[int index] => order[index];

    public void Clear() => Count = 0;

    public int Add(int panel, int depth)
    {
        if (Count == keys.Length)
            Array.Resize(ref keys, Count * 2);
        keys[Count] = Key(panel, depth, Count);
        return Count++;
    }

    public void SetDepth(int index, int depth) => keys[index] = Key((int)(keys[index] >> DepthBits + IndexBits), depth, index);

    static long Key(int panel, int depth, int index)
    {
        const int half = 1 << DepthBits - 1;
        return ((long)panel << DepthBits + IndexBits) | ((long)(Math.Clamp(depth, -half, half - 1) + half) << IndexBits) | (long)index;
    }

    /// <param name="panelRanks">The position of each panel in the draw order, the lowest first.</param>
    public void Sort(ReadOnlySpan<int> panelRanks)
    {
        const long withoutPanel = (1L << DepthBits + IndexBits) - 1;
        for (int i = 0; i < Count; i++)
            keys[i] = ((long)panelRanks[(int)(keys[i] >> DepthBits + IndexBits)] << DepthBits + IndexBits) | (keys[i] & withoutPanel);
        if (lastCount == Count && keys.AsSpan(0, Count).SequenceEqual(lastKeys.AsSpan(0, Count)))
            return;
        if (lastKeys.Length < keys.Length)
            (lastKeys, sorted, order) = (new long[keys.Length], new long[keys.Length], new int[keys.Length]);
        keys.AsSpan(0, Count).CopyTo(lastKeys);
        keys.AsSpan(0, Count).CopyTo(sorted);
        sorted.AsSpan(0, Count).Sort();
        for (int i = 0; i < Count; i++)
            order[i] = (int)(sorted[i] & (1 << IndexBits) - 1);
        lastCount = Count;
    }
}
