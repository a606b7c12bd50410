using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Compares two saved games line by line: the one on this computer and its copy in the cloud. In the one that would be kept,
/// higher values are green and lower values are red.
/// </summary>
public abstract class GameComparison : Component
{
    public SceneObject btnGroup, dataLines;
    public TagButton labelSaveLoad;

    /// <summary>Rank, cash, gold, grenades and aid kits.</summary>
    public List<Label> dataLocal = [], dataCloud = [];

    /// <summary>Whether the lines have been filled.</summary>
    [Runtime] public bool isInitialData;
    [Runtime] public JsonNode? cloudDataNode;

    static int[] GetValues(UserData game) => [game.levelQuestMission, game.gameMoney, game.payMoney, game.grenadesCount, game.aidKitCount];

    protected void Compare(bool isLoad, JsonNode cloudCopy)
    {
        cloudDataNode = cloudCopy;
        var cloud = new UserData();
        UserData.ToUserData(cloudCopy, cloud);
        int[] localValues = GetValues(Record), cloudValues = GetValues(cloud);
        for (int line = 0; line < localValues.Length; line++)
        {
            ShowValue(dataLocal[line], localValues[line], line, isLoad ? 0 : localValues[line].CompareTo(cloudValues[line]));
            ShowValue(dataCloud[line], cloudValues[line], line, isLoad ? cloudValues[line].CompareTo(localValues[line]) : 0);
        }
    }

    protected static void ShowValue(Label label, int value, int line, int comparison)
    {
        bool isMoney = line is 1 or 2;
        label.Text = isMoney ? QUtil.GetStringFormatNum(value) : value.ToString(CultureInfo.InvariantCulture);
        label.Color = comparison switch { > 0 => Palette.Cash, < 0 => Palette.Blood, _ => Palette.Bone };
    }

    /// <summary>Sets the text and icon of the confirmation button.</summary>
    protected void SetCaption(bool isLoad) => (labelSaveLoad.TextId, labelSaveLoad.Icon) = isLoad ? (TextId.Load, "cloudload") : (TextId.Save, "cloudsave");

    protected void ShowLines(bool shown)
    {
        btnGroup.SetActive(shown);
        dataLines.SetActive(shown);
    }
}
