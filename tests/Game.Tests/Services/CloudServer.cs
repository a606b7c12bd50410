using QProject;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Services;

/// <summary>Simulates the cloud server, which keeps one copy per player.</summary>
sealed class CloudServer
{
    public readonly Dictionary<string, byte[]> Copies = [];
    public int Uploads;

    public (int, byte[]?) HandleRequest(int command, byte[]? body)
    {
        var request = new FBDecode();
        request.decode(body);
        string id = request.getString(QXKeys.QX_PROTOCOL_KEY_USER_ID, null) ?? "";
        var response = new FBEncode();
        if (command == QXCmd.QX_CMD_SAVE_USER_DATA)
        {
            Uploads++;
            Copies[id] = request.getBinary(QXKeys.QX_PROTOCOL_KEY_USER_BINARY_DATA)!;
        }
        response.addInt(QXKeys.QX_RESP_KEY_SUCCESS, Copies.ContainsKey(id) ? 1 : 0);
        if (command == QXCmd.QX_CMD_LOAD_USER_DATA && Copies.TryGetValue(id, out byte[]? copy))
            response.addBinary(QXKeys.QX_RESP_KEY_BINARY_DATA, copy);
        if (command == QXCmd.QX_CMD_ASK_USER_DATA_IS_VISIBLE && UserData.CreateSummary(Copies.GetValueOrDefault(id)) is { } summary)
        {
            response.addInt(QXKeys.QX_RESP_KEY_INT_RESULT, (int)summary["level"]!);
            response.addString(QXKeys.QX_RESP_KEY_INT_RESULT_02, (string?)summary["payMoney"]);
            response.addString(QXKeys.QX_RESP_KEY_INT_RESULT_03, (string?)summary["gameMoney"]);
        }
        return (HttpClient.Success, response.toByteArray());
    }
}
