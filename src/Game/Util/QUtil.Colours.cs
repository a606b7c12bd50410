using System.Globalization;
using Morvane.Engine;

namespace QProject;

public static partial class QUtil
{
    /// <summary>Parses "#FF8000" or "0xFF8000". The colour is opaque.</summary>
    public static Color HexToColor(string hex)
    {
        int code = int.Parse(hex.Replace("0x", "").Replace("#", ""), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new Color((code >> 16 & 255) / 255f, (code >> 8 & 255) / 255f, (code & 255) / 255f, 1);
    }
}
