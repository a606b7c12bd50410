using System.Globalization;
using System.Text;
using Morvane.Engine;

namespace QProject;

/// <summary>A pair of gloves.</summary>
public sealed class HandSkinRecord : SkinRecord
{
    public int handID;
    public string picName;

    /// <summary>Colour texture of the hands.</summary>
    public string matName;

    /// <summary>Returns the bonuses of the gloves as text, each in a coloured line.</summary>
    public string GetDetailString()
    {
        string[] lines = detailID.Split(';', StringSplitOptions.RemoveEmptyEntries);
        var text = new StringBuilder();
        for (int i = 0; i < lines.Length; i++)
        {
            if (lines[i].Split(':') is not ([var colour, var id, ..] and { Length: 2 or 3 } parts))
                continue;
            string value = parts.Length == 3 ? FormatBonus(parts[2]) : "";
            text.Append($"[{colour}]{QUtil.GetString(int.Parse(id, CultureInfo.InvariantCulture))}{value}[-]");
            if (i < lines.Length - 1)
                text.Append('\n');
        }
        return text.ToString();
    }

    string FormatBonus(string code) => code switch
    {
        "BS" => Percent(buffStarLevel),
        "PB" => Percent(penetrateBonus),
        "DB" => Percent(damageBonus),
        "AR" => Percent(accuracyRateBonus),
        "IB" => Percent(iceBulletRate),
        "CR" => Percent(criticalRateBonus),
        "FR" => Percent(fireRateBonus),
        "HR" => $" +{headShotRate}%",
        "FT" => $" +{freezeTime}s",
        "CE" => $" +{clipSizeExt}",
        "HC" => $" +{headshotCashBonus}",
        _ => "",
    };

    static string Percent(float fraction) => $" +{(fraction * 100).ToString("G7", Language.NumberFormat)}%";
}
