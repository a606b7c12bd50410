namespace QProject;

/// <summary>The player's group in each A/B test.</summary>
public sealed partial class ABTestingManager
{
    public enum ABTestingType { NONE = 0, EDITOR = 1, A = 2, B = 3 }

    const int Tests = 3;

    /// <summary>One group a test; absent until the groups have been read or drawn.</summary>
    public ABTestingType[]? allTestingAB;

    /// <summary>The name of each test's group, followed by ";".</summary>
    public string GetContentData()
    {
        string text = "";
        for (int test = 0; test < Tests; test++)
            text += $"{allTestingAB?[test] ?? ABTestingType.NONE};";
        return text;
    }

    /// <summary>Takes over groups that were written by <see cref="GetContentData"/>.</summary>
    public void LoadFromRawData(string rawData)
    {
        allTestingAB = new ABTestingType[Tests];
        string[] names = rawData.Replace("\"", "").Split(';');
        for (int test = 0; test < Tests && test < names.Length; test++)
            allTestingAB[test] = GetTypeFromString(names[test]);
    }

    public ABTestingType GetTypeFromString(string? type) => type?.Trim('"') switch
    {
        "A" => ABTestingType.A,
        "B" => ABTestingType.B,
        _ => ABTestingType.NONE,
    };
}
