namespace QProject;

public static partial class BundleUtil
{
    /// <summary>The materials of each gun that a downloaded skin can replace, separated by ";".</summary>
    public static readonly IReadOnlyDictionary<string, string> gunMaterialDefine = new Dictionary<string, string>
    {
        ["M1911"] = "Guns_M1911_Tex00",
        ["AC12"] = "AS50_Diff;Mat_EF_AC13",
        ["AK47"] = "AK47_Diff",
        ["FlameThrower"] = "Texture",
        ["Laser"] = "M73A2_Diff",
        ["M249"] = "Guns_009_Tex00",
        ["M3S90"] = "Guns_012_Tex00",
        ["Magnum"] = "Guns_002_Tex00",
        ["McMilanCS5"] = "McMilanCS5_Diff",
        ["MGL"] = "MGL_Diff",
        ["Minigun"] = "MiniGuns_0001",
        ["MP5"] = "MP5_Diff",
        ["P90"] = "P90_Diff",
        ["SoundBreaker"] = "SoundBreaker_Diff",
        ["XM1014"] = "Guns_011_Tex00",
    };
}
