using System.Text.Json;
using Morvane.Engine;

namespace QProject;

/// <summary>The layout of the server's pop-up: its image and its texts. Rectangles are x, y, width and height.</summary>
public sealed class SpecialPopupRules
{
    public int[]? bannerInfo, titleStringInfo, desStringInfo;
    /// <summary>Text ids; -1 for none.</summary>
    public int titleStringID = -1, desStringID = -1, buttonStringID = -1;
    public Color titleStringColor = Color.White, desStringColor = Color.White;
    public string linkAction = "";
    /// <summary>Maximum number of times it is shown per day.</summary>
    public int maxTimeDisplayPerDay = -1;
    /// <summary>Whether the bundle contained a valid layout.</summary>
    public bool isInited;

    public SpecialPopupRules(AssetBundle? bundle)
    {
        if (bundle?.Text("staticconfigs") is not { } text)
            return;
        EventDescription rules;
        try
        {
            rules = EventDescription.Parse(text);
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            Log.Error($"staticconfigs, the rules of the server's pop-up, cannot be read: {error.Message}");
            return;
        }
        bannerInfo = getXYWH(rules.GetText("BANNER_XYWH"));
        titleStringID = rules.GetInt("TITLE_STRING_ID");
        titleStringInfo = getXYWH(rules.GetText("TITLE_STRING_XYWH"));
        titleStringColor = rules.GetHtmlColour("TITLE_STRING_COLOR");
        desStringID = rules.GetInt("DES_STRING_ID");
        desStringInfo = getXYWH(rules.GetText("DES_STRING_XYWH"));
        desStringColor = rules.GetHtmlColour("DES_STRING_COLOR");
        buttonStringID = rules.GetInt("BUTTON_STRING_ID");
        linkAction = rules.GetText("LINK_ACTION");
        maxTimeDisplayPerDay = rules.GetInt("MAX_TIME_DISPLAY_PER_DAY");
        isInited = true;
    }

    /// <summary>Parses four integers, separated by ";". Returns null for anything else.</summary>
    public static int[]? getXYWH(string? text)
    {
        int[] numbers = [.. (text ?? "").Replace("\"", "").Split(';').Select(static part => int.TryParse(part, out int number) ? number : int.MinValue)];
        return numbers.Length == 4 && !numbers.Contains(int.MinValue) ? numbers : null;
    }
}
