using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Connects to the game's own server: numbered commands in tagged messages, and posted
/// texts. Every response has a result code.
/// </summary>
public sealed partial class HttpClient : SingletonMono<HttpClient>
{
    public const int Success = 1, NoNetwork = 901, RequestFailed = 902;

    const string FeedbackPort = "8001";

    /// <summary>Timeout for posted texts in seconds of game time.</summary>
    const float waitTime = 15;

    /// <summary>Timeout for posted texts in seconds of real time, in case the game is paused.</summary>
    const float MaxRealSeconds = 60;

    readonly Queue<CommandObj> poolCmds = new();

    /// <summary>Handles the commands. Without a connected server, every command returns <see cref="NoNetwork"/>.</summary>
    [Runtime] public Func<int, byte[]?, (int Code, byte[]? Response)> server = static (_, _) => (NoNetwork, null);

    public static bool isInternetReachable => Device.HasNetwork;

    protected override void OnFrame()
    {
        if (poolCmds.TryDequeue(out var next))
            SendCmd(next.cmdId, next.data, next.response);
    }

    /// <summary>Sends a command. The callback runs before this returns.</summary>
    public void SendCmd(int cmdId, byte[]? data, Action<int, byte[]?> response)
    {
        var (code, content) = server(cmdId, data);
        response(code, content);
    }

    public static string GetRequestAPI(string host, string port, string path) => $"http://{host}:{port}{(path == "" ? "" : "/" + path)}";

    /// <summary>Sends the player's feedback. It is not sent if no server address is set.</summary>
    public void RequestSentEmail(string body, Action<int, JsonNode?>? response)
    {
        if (NetworkInfos.GAME_SERVER == "")
            response?.Invoke(NoNetwork, null);
        else
            RequestDataPOSTResponseJson(NetworkInfos.GAME_SERVER, FeedbackPort, "",
                new Dictionary<string, string> { ["ContentType"] = "application/json" }, body, response);
    }

    public void RequestDataPOSTResponseJson(string host, string port, string path, IReadOnlyDictionary<string, string> headers, string body,
        Action<int, JsonNode?>? response)
    {
        if (isInternetReachable)
            StartRoutine(Post(GetRequestAPI(host, port, path), headers, body, response));
        else
            response?.Invoke(NoNetwork, null);
    }

    static IEnumerator<Wait> Post(string address, IReadOnlyDictionary<string, string> headers, string body, Action<int, JsonNode?>? response)
    {
        float start = Clock.Time;
        var request = WebRequest.Post(address, Encoding.UTF8.GetBytes(body), "application/json", headers, MaxRealSeconds);
        while (!request.IsDone && Clock.Time - start <= waitTime)
            yield return Wait.Frame;
        if (request.IsDone && request.Error == null)
        {
            response?.Invoke(Success, ReadJson(request.Text));
            yield break;
        }
        Log.Error(request.IsDone ? $"Error: {request.Error}" : "Timeout!");
        response?.Invoke(RequestFailed, null);
    }

    /// <summary>Parses JSON; returns null if it is invalid.</summary>
    public static JsonNode? ReadJson(string text)
    {
        try
        {
            // A duplicate name would otherwise only throw later, when a value is looked up.
            return JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false });
        }
        catch (JsonException)
        {
            Log.ErrorOnce($"An answer of {text.Length} characters cannot be read");
            return null;
        }
    }
}
