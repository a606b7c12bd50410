using System.Text.Json.Nodes;

namespace QProject;

public sealed class CompareDataController : GuiController<CompareDataEvent>
{
    public CompareDataEvent? compareDataEvent => Screen;

    public void SetData(bool isLoad, JsonNode? data)
    {
        if (compareDataEvent == null)
            Init();
        compareDataEvent?.SetData(isLoad, data);
    }

    public override void Show(params object[] args) => compareDataEvent?.ShowMe();
}
