using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

public sealed partial class GuiSyncDataEvent_Obsolete
{
    public void SetData(bool isLoad, JsonNode? data)
    {
        Compare(isLoad, data ?? new JsonObject());
        if (data == null)
            for (int line = 0; line < dataCloud.Count; line++)
                (dataCloud[line].Text, dataCloud[line].Color, dataLocal[line].Color) = ("0", Palette.Bone, Palette.Bone);
        isInitialData = true;
        ShowLines(true);
        labelWait.SetActive(false);
    }
}
