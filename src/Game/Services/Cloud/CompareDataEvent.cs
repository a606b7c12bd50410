using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>Shows which saved game would be replaced, before the start screen loads or saves the cloud copy.</summary>
public sealed class CompareDataEvent : GameComparison
{
    [Runtime] public bool isLoadCloud;

    public void ShowMe()
    {
        SceneObject.SetActive(true);
        ShowLines(isInitialData);
    }

    public void SetData(bool isLoad, JsonNode? data)
    {
        if (data != null)
        {
            Compare(isLoad, data);
            (isLoadCloud, isInitialData) = (isLoad, true);
            SetCaption(isLoad);
        }
        ShowLines(isInitialData);
    }

    public void HideMe()
    {
        (isInitialData, isLoadCloud, cloudDataNode) = (false, false, null);
        SceneObject.SetActive(false);
    }

    [Message]
    public void BtnSaveLoadClick()
    {
        QMessageBox.instance.ShowPleaseWait();
        Game.checkingLoadDataState = SubCheckLoadDataState.CHECKLOADDATA_STATE_LOADDATA;
        HideMe();
    }

    /// <summary>Returns to the start screen.</summary>
    [Message] public void BtnCancelClick() => HideMe();
}
