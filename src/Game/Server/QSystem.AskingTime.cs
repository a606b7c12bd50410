using Morvane.Engine;

namespace QProject;

// A test for developers who run a server: repeats the request of the game's start, and logs the time in the responses.
public sealed partial class QSystem
{
    const int maxRequest = 100;

    /// <summary>Seconds between two requests.</summary>
    const float deltaTime = 3;

    /// <summary>Starts the test. The responses are shown with <c>--trace</c>.</summary>
    public void TestAskingTime() => StartRoutine(UpdateAskingTime());

    static IEnumerator<Wait> UpdateAskingTime()
    {
        var request = new FBEncode();
        request.addInt(QXKeys.QX_PROTOCOL_KEY_REQUEST_SPECIAL_OFFER, 1);
        for (int counter = 1; counter <= maxRequest; counter++)
        {
            HttpClient.instance.SendCmd(QXCmd.QX_CMD_CHECK_SERVER_CONFIG, request.toByteArray(), (code, response) =>
            {
                string? time = code == HttpClient.Success ? DecodeResponse(response)?.getString(QXKeys.QX_RESP_KEY_SERVERTIME, null) : "none";
                Trace.Event("asked", $"number={counter} code={code} time={time}");
            });
            yield return Wait.Seconds(deltaTime);
        }
    }
}
