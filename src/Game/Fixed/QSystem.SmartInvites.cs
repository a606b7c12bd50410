using Morvane.Engine;

namespace QProject;

// Friends who started to play because of an invitation. The server counts them.
public sealed partial class QSystem
{
    public void AskSmartInviteUser(string myFacebookId) => DoAskSmartInviteUser(myFacebookId, (code, bytes) =>
    {
        var answer = QClient.DecodeResponse(bytes);
        int joined = answer.getInt(QXKeys.QX_RESP_KEY_INT_RESULT, 0);
        if (code != HttpClient.Success || answer.getInt(QXKeys.QX_RESP_KEY_SUCCESS, -1) != 1 || joined < 1)
            return;
        CallNewFriendNotifications();
        userData.numOfOtherFriend += joined;
        isGameResourceChanged = true;
    });

    public static void RegisterSmartInviteUser(string friendFacebookId) =>
        DoRegisterSmartInviteUser(friendFacebookId, static (code, _) => Trace.Event("invitation", $"code={code}"));

    static void DoAskSmartInviteUser(string myfacebookId, Action<int, byte[]?> response) =>
        SendInvitation(QXCmd.QX_CMD_ASK_SMART_INVITE, myfacebookId, response);

    static void DoRegisterSmartInviteUser(string friendfacebookId, Action<int, byte[]?> response) =>
        SendInvitation(QXCmd.QX_CMD_REGISTER_SMART_INVITE, friendfacebookId, response);

    static void SendInvitation(int command, string id, Action<int, byte[]?> response)
    {
        var request = new FBEncode();
        request.addString(QXKeys.QX_PROTOCOL_KEY_USER_ID, id);
        HttpClient.instance.SendCmd(command, request.toByteArray(), response);
    }
}
