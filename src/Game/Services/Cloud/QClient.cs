using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>Loads and saves the copy of the record on the game's server, under the player's id at the game service.</summary>
public sealed partial class QClient : Component
{
    /// <summary>Decodes a response. If it is empty or invalid, it has no fields.</summary>
    public static FBDecode DecodeResponse(byte[]? bytes)
    {
        var response = new FBDecode();
        if (!response.decode(bytes))
            response.Clear();
        return response;
    }

    static bool IsSuccess(int code, FBDecode response) =>
        code == HttpClient.Success && response.getInt(QXKeys.QX_RESP_KEY_SUCCESS, -1) == 1;

    public void DoAskUserDataVisible(string? id, Action<int, byte[]?> response) =>
        Send(QXCmd.QX_CMD_ASK_USER_DATA_IS_VISIBLE, id, null, response);

    public void DoLoadUserData(string? id, Action<int, byte[]?> response) => Send(QXCmd.QX_CMD_LOAD_USER_DATA, id, null, response);

    public void DoSaveUserData(string? userId, byte[] content, Action<int, byte[]?> response) =>
        Send(QXCmd.QX_CMD_SAVE_USER_DATA, userId, content, response);

    static void Send(int command, string? id, byte[]? content, Action<int, byte[]?> response)
    {
        var request = new FBEncode();
        request.addString(QXKeys.QX_PROTOCOL_KEY_USER_ID, id ?? "");
        if (content != null)
            request.addBinary(QXKeys.QX_PROTOCOL_KEY_USER_BINARY_DATA, content);
        HttpClient.instance.SendCmd(command, request.toByteArray(), response);
    }

    /// <summary>
    /// Loads the copy into the current record. If the copy is invalid, nothing changes and the result is a failure.
    /// </summary>
    public void LoadUserData(Action<int> callback) => LoadCopy(copy =>
    {
        bool isLoaded = copy != null && Record.ToThisByBinaryData(copy);
        if (isLoaded)
        {
            (Record.isSynchonized, Game.IsNewRegisterUser) = (true, false);
            Game.RefreshAllLabelInGuiManager();
        }
        callback(isLoaded ? SaveLoadResultCode.SUCCESS : SaveLoadResultCode.FAILED);
    });

    /// <summary>Reads a summary of the copy, for a comparison; null if there is no valid copy.</summary>
    public void FetchUserDataSummary(Action<JsonObject?> callback) => LoadCopy(copy => callback(UserData.CreateSummary(copy)));

    /// <param name="callback">Receives the copy, or null if there is none.</param>
    void LoadCopy(Action<byte[]?> callback)
    {
        if (!Device.HasNetwork || !Game.gPGSManager.isSignedIn())
        {
            callback(null);
            return;
        }
        DoLoadUserData(Record.ggid, (code, bytes) =>
        {
            var response = DecodeResponse(bytes);
            callback(IsSuccess(code, response) ? response.getBinary(QXKeys.QX_RESP_KEY_BINARY_DATA) : null);
        });
    }

    public void SaveUserData(Action<int> callback)
    {
        if (!Device.HasNetwork)
        {
            callback(SaveLoadResultCode.FAILED);
            return;
        }
        byte[] copy = [];
        Game.WithLentItemsReturned(() => copy = Record.ToBinayData());
        DoSaveUserData(Record.ggid, copy, (code, bytes) =>
        {
            bool isSaved = IsSuccess(code, DecodeResponse(bytes));
            if (isSaved)
                Record.isSynchonized = true;
            callback(isSaved ? SaveLoadResultCode.SUCCESS : SaveLoadResultCode.FAILED);
        });
    }
}
