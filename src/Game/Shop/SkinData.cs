using System.Text;

namespace QProject;

/// <summary>The player's skins of one gun.</summary>
public sealed partial class SkinData
{
    public int GunID;
    /// <summary>The skin in use; 0 is the gun's default look.</summary>
    public int CurrentIndex
    {
        get => BattleIndex ?? ChosenIndex;
        set => ChosenIndex = value;
    }

    /// <summary>The skin that the player has selected.</summary>
    public int ChosenIndex { get; private set; }

    /// <summary>
    /// The skin that a battle uses instead; null for none. It is never saved, so that it is
    /// gone at the next start, even after a crash.
    /// </summary>
    public int? BattleIndex;

    /// <summary>Number of pieces by skin.</summary>
    public Dictionary<int, int> PartInfo;

    public SkinData(int gunid) : this(gunid, 0, []) { }

    public SkinData(int gunid, int currentIndex, Dictionary<int, int> partInfo) => Init(gunid, currentIndex, partInfo);

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(PartInfo))]
    public void Init(int gunid, int currentIndex, Dictionary<int, int> partInfo) =>
        (GunID, CurrentIndex, PartInfo) = (gunid, currentIndex, partInfo);

    public void AddPart(int skinIndex, int amount) => PartInfo[skinIndex] = GetPart(skinIndex) + amount;

    public void SetPart(int skinIndex, int amount) => PartInfo[skinIndex] = amount;

    public int GetPart(int skinIndex) => PartInfo.GetValueOrDefault(skinIndex);

    /// <summary>The saved form: "5;2;1:0:2:10:" is gun 5 in skin 2, with no piece of skin 1 and ten of skin 2.</summary>
    public override string ToString()
    {
        var text = new StringBuilder($"{SavedText.Of(GunID)};{SavedText.Of(ChosenIndex)};");
        foreach (var (skin, pieces) in PartInfo)
            text.Append(SavedText.Of(skin)).Append(':').Append(SavedText.Of(pieces)).Append(':');
        return text.ToString();
    }

    /// <summary>Parses the saved form. Throws an exception if the text has another form.</summary>
    public static SkinData Parse(string strData)
    {
        string[] pieces = strData.Split(';');
        if (pieces.Length < 3)
            throw new FormatException($"'{strData}' is not a skin record");
        var skin = new SkinData(SavedText.Int(pieces[0]), SavedText.Int(pieces[1]), []);
        string[] parts = pieces[2].Split(':');
        for (int i = 0; i + 1 < parts.Length; i += 2)
            skin.SetPart(SavedText.Int(parts[i]), SavedText.Int(parts[i + 1]));
        return skin;
    }
}
