using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

// Loads from the cloud and saves to it on the start screen. Whatever the result, the game continues.
public sealed partial class QSystem
{
    [Runtime] public SubCheckLoadDataState checkingLoadDataState;
    /// <summary>Whether the current operation is a load, not a save.</summary>
    [Runtime] public bool isConfirmedLoadData = true;
    /// <summary>Whether the player has already been asked to load the copy from the server.</summary>
    [Runtime] public bool isAskedLoadData;
    /// <summary>Whether the server has a copy that the player has not loaded.</summary>
    [Runtime] public bool haveCloudData;

    void UpdateCloudCheck()
    {
        var state = checkingLoadDataState;
        checkingLoadDataState = SubCheckLoadDataState.CHECKLOADDATA_STATE_NONE;
        switch (state)
        {
            case SubCheckLoadDataState.CHECKLOADDATA_STATE_LOGIN:
                QMessageBox.instance.ShowPleaseWait();
                if (gPGSManager.isSignedIn())
                    OnCloudLoginEnded(GPGSResult.SUCCESS);
                else
                    gPGSManager.SignIn(OnCloudLoginEnded);
                break;
            case SubCheckLoadDataState.CHECKLOADDATA_STATE_OPENCOMPAREDATA:
                client!.FetchUserDataSummary(CompareWithCloud);
                break;
            case SubCheckLoadDataState.CHECKLOADDATA_STATE_LOADDATA:
                if (isConfirmedLoadData)
                    client!.LoadUserData(OnCloudTransferEnded);
                else
                    client!.SaveUserData(OnCloudTransferEnded);
                break;
            case SubCheckLoadDataState.CHECKLOADDATA_STATE_LOADSUCCESS:
                if (isConfirmedLoadData)
                    Preferences.SetInt("isAskedLoadData", 1);
                ShowResultAndLeave("Load data from cloud successful.", "Save data to cloud successful.",
                    DNAStatusSaveLoadWhenEntered.LOAD_SUCCESS, DNAStatusSaveLoadWhenEntered.SAVE_SUCCESS);
                break;
            case SubCheckLoadDataState.CHECKLOADDATA_STATE_LOADFAILED:
                ShowResultAndLeave("Failed to load data or there is no data on cloud.", "Failed to save data to cloud.",
                    DNAStatusSaveLoadWhenEntered.LOAD_FAIL, DNAStatusSaveLoadWhenEntered.SAVE_FAIL);
                break;
        }
    }

    void OnCloudLoginEnded(GPGSResult result) => checkingLoadDataState = result == GPGSResult.SUCCESS
        ? SubCheckLoadDataState.CHECKLOADDATA_STATE_OPENCOMPAREDATA
        : SubCheckLoadDataState.CHECKLOADDATA_STATE_LOADFAILED;

    /// <summary>
    /// Shows both saved games to the player before one replaces the other. If the cloud has no copy, saving
    /// continues without a question, and loading fails.
    /// </summary>
    void CompareWithCloud(JsonObject? cloudSummary)
    {
        if (cloudSummary == null)
        {
            checkingLoadDataState = isConfirmedLoadData
                ? SubCheckLoadDataState.CHECKLOADDATA_STATE_LOADFAILED
                : SubCheckLoadDataState.CHECKLOADDATA_STATE_LOADDATA;
            return;
        }
        QMessageBox.instance.Hide();
        var dialog = Screens.compareDataGuiController;
        Screens.Show(dialog);
        dialog.SetData(isConfirmedLoadData, cloudSummary);
    }

    /// <summary>
    /// Every code except 1 counts as a failure, so that the player never waits in front of a message box without a button.
    /// </summary>
    void OnCloudTransferEnded(int code)
    {
        bool hasSucceeded = code == 1;
        if (hasSucceeded && isConfirmedLoadData)
        {
            SaveGameLocal();
            haveCloudData = false;
        }
        checkingLoadDataState = hasSucceeded
            ? SubCheckLoadDataState.CHECKLOADDATA_STATE_LOADSUCCESS
            : SubCheckLoadDataState.CHECKLOADDATA_STATE_LOADFAILED;
    }

    /// <summary>Called when the dialog that compares the local game with the one in the cloud has closed.</summary>
    public void OnCheckSaveGameComplete(CheckSaveLoadResult ret)
    {
        switch (ret)
        {
            case CheckSaveLoadResult.SUCCESS:
                LeaveStartScreen(DNAStatusSaveLoadWhenEntered.LOAD_SUCCESS);
                break;
            case CheckSaveLoadResult.FAILED:
                LeaveStartScreen(isConfirmedLoadData ? DNAStatusSaveLoadWhenEntered.LOAD_FAIL : DNAStatusSaveLoadWhenEntered.SAVE_FAIL);
                break;
            case CheckSaveLoadResult.CANCEL:
                ShowResultAndLeave("Load data was canceled.", "Save data was canceled.",
                    DNAStatusSaveLoadWhenEntered.LOAD_CANCEL, DNAStatusSaveLoadWhenEntered.SAVE_CANCEL);
                break;
        }
    }

    void ShowResultAndLeave(string loadMessage, string saveMessage, DNAStatusSaveLoadWhenEntered loadStatus, DNAStatusSaveLoadWhenEntered saveStatus)
    {
        var status = isConfirmedLoadData ? loadStatus : saveStatus;
        QMessageBox.instance.ShowNotice(QUtil.GetString(isConfirmedLoadData ? loadMessage : saveMessage, forceLang: true), () => LeaveStartScreen(status));
    }
}
