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

    static int[] LinesOf(UserData game) => [game.levelQuestMission, game.gameMoney, game.payMoney, game.grenadesCount, game.aidKitCount];

    protected void Compare(bool isLoad, JsonNode copy)
    {
        cloudDataNode = copy;
        var cloud = new UserData();
        UserData.ToUserData(copy, cloud);
        int[] here = LinesOf(Record), there = LinesOf(cloud);
        for (int line = 0; line < here.Length; line++)
        {
            Write(dataLocal[line], here[line], line, isLoad ? 0 : here[line].CompareTo(there[line]));
            Write(dataCloud[line], there[line], line, isLoad ? there[line].CompareTo(here[line]) : 0);
        }
    }

    protected static void Write(Label label, int value, int line, int gain)
    {
        label.Text = line is 1 or 2 ? QUtil.GetStringFormatNum(value) : value.ToString(CultureInfo.InvariantCulture);
        label.Color = gain switch { > 0 => Ink.Cash, < 0 => Ink.Blood, _ => Ink.Bone };
    }

    /// <summary>Sets the text and icon of the confirmation button.</summary>
    protected void CaptionFor(bool isLoad) => (labelSaveLoad.TextId, labelSaveLoad.Icon) = isLoad ? (TextId.Load, "cloudload") : (TextId.Save, "cloudsave");

    protected void ShowLines(bool shown)
    {
        btnGroup.SetActive(shown);
        dataLines.SetActive(shown);
    }
}
