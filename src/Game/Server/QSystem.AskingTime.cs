using Morvane.Engine;

namespace QProject;

/// <summary>For developers who run a server: asks it again and again what it has for a player who starts, and tells which time it names.</summary>
public sealed partial class QSystem
{
    const int maxRequest = 100;

    /// <summary>Seconds from one question to the next.</summary>
    const float deltaTime = 3;

    /// <summary>The answers are seen with <c>--trace</c>.</summary>
    public void TestAskingTime() => StartRoutine(UpdateAskingTime());

    static IEnumerator<Wait> UpdateAskingTime()
    {
        var question = new FBEncode();
        question.addInt(QXKeys.QX_PROTOCOL_KEY_REQUEST_SPECIAL_OFFER, 1);
        for (int counter = 1; counter <= maxRequest; counter++)
        {
            HttpClient.instance.SendCmd(QXCmd.QX_CMD_CHECK_SERVER_CONFIG, question.toByteArray(), (code, answer) =>
                Trace.Event("asked", $"number={counter} code={code} time={(code == HttpClient.Success ? Read(answer)?.getString(QXKeys.QX_RESP_KEY_SERVERTIME, null) : "none")}"));
            yield return Wait.Seconds(deltaTime);
        }
    }
}
