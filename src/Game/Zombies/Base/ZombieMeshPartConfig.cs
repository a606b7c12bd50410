namespace QProject;

/// <summary>Which pieces of the model a body shows in each <see cref="ModelStatus"/>.</summary>
public static class ZombieMeshPartConfig
{
    /// <summary>
    /// The parts that can be missing, as models name them, in the order of the names in <see cref="ModelStatus"/>.
    /// </summary>
    public static IReadOnlyList<string> PartNames { get; } = ["RightLeg", "LeftLeg", "RightArm", "LeftArm", "Head"];

    static readonly int[] missingParts = [.. Enumerable.Range(0, (int)ModelStatus.End).Select(status => FindMissing(((ModelStatus)status).ToString()))];

    static readonly string[][] hiddenParts = [.. missingParts.Select(lost => PartNames.Where((_, piece) => (lost & 1 << piece) != 0).ToArray())];

    /// <summary>The pieces that are not drawn.</summary>
    public static string[] GetHiddenParts(ModelStatus status) => hiddenParts[(int)status];

    /// <summary>
    /// Returns the status of a body without the parts whose bits are set; null if it
    /// is complete, or there is no such status.
    /// </summary>
    public static ModelStatus? StatusOf(int lost) => Array.IndexOf(missingParts, lost) is > 0 and var status ? (ModelStatus)status : null;

    /// <summary>Returns the missing parts as bits, in the order of <see cref="PartNames"/>.</summary>
    static int FindMissing(string status)
    {
        int lost = 0;
        foreach (string name in status.Split('_'))
            lost |= name switch
            {
                "RightLeg" => 1,
                "LeftLeg" => 2,
                "Legs" => 3,
                "RightHand" => 4,
                "LeftHand" => 8,
                "Hands" => 12,
                "Head" => 16,
                _ => 0,
            };
        return lost;
    }
}
