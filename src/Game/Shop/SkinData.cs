using System.Text;

namespace QProject;

/// <summary>The player's skins of one gun.</summary>
public sealed partial class SkinData
{
    public int GunID;
    /// <summary>The skin in use; 0 is the gun's default look.</summary>
    public int CurrentIndex
    {
        get => BattleIndex ?? SelectedIndex;
        set => SelectedIndex = value;
    }

    /// <summary>The skin that the player has selected.</summary>
    public int SelectedIndex { get; private set; }

    /// <summary>
    /// The skin that a battle uses instead; null for none. It is never saved, so that it is
    /// gone at the next start, even after a crash.
    /// </summary>
    public int? BattleIndex;

    /// <summary>Number of pieces by skin.</summary>
    public Dictionary<int, int> PartInfo;

    public SkinData(int gunId) : this(gunId, 0, []) { }

    public SkinData(int gunId, int currentIndex, Dictionary<int, int> partInfo) => Init(gunId, currentIndex, partInfo);

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(PartInfo))]
    public void Init(int gunId, int currentIndex, Dictionary<int, int> partInfo) =>
        (GunID, CurrentIndex, PartInfo) = (gunId, currentIndex, partInfo);

    public void AddPart(int skinIndex, int amount) => PartInfo[skinIndex] = GetPart(skinIndex) + amount;

    public void SetPart(int skinIndex, int amount) => PartInfo[skinIndex] = amount;

    public int GetPart(int skinIndex) => PartInfo.GetValueOrDefault(skinIndex);

    /// <summary>The saved form: "5;2;1:0:2:10:" is gun 5 in skin 2, with no piece of skin 1 and ten of skin 2.</summary>
    public override string ToString()
    {
        var text = new StringBuilder($"{SavedText.Format(GunID)};{SavedText.Format(SelectedIndex)};");
        foreach (var (skin, pieces) in PartInfo)
            text.Append(SavedText.Format(skin)).Append(':').Append(SavedText.Format(pieces)).Append(':');
        return text.ToString();
    }

    /// <summary>Parses the saved form. Throws an exception if the text has another form.</summary>
    public static SkinData Parse(string text)
    {
        string[] pieces = text.Split(';');
        if (pieces.Length < 3)
            throw new FormatException($"'{text}' is not a skin record");
        var skin = new SkinData(SavedText.ParseInt(pieces[0]), SavedText.ParseInt(pieces[1]), []);
        string[] parts = pieces[2].Split(':');
        for (int i = 0; i + 1 < parts.Length; i += 2)
            skin.SetPart(SavedText.ParseInt(parts[i]), SavedText.ParseInt(parts[i + 1]));
        return skin;
    }
}
