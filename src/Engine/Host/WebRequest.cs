using System.Net.Http.Headers;
using System.Text;

namespace Morvane.Engine;

/// <summary>A request to a web server. A routine waits for it with <c>Wait.Of(request)</c>.</summary>
public sealed class WebRequest : IAsyncWork
{
    const int MaxResponseBytes = 64 << 20;

    static readonly Lazy<HttpClient> client = new(() => new HttpClient { Timeout = Timeout.InfiniteTimeSpan });

    readonly CancellationTokenSource cancellation;
    readonly Task work;
    readonly float timeoutSeconds;
    HttpResponseMessage? response;
    byte[] body = [];
    string? error;
    float progress;

    public static WebRequest Get(string address, IReadOnlyDictionary<string, string>? headers = null, float timeoutSeconds = 30) =>
        new(HttpMethod.Get, address, null, headers, timeoutSeconds);

    /// <param name="type">Content type of the body, such as "application/json".</param>
    public static WebRequest Post(
        string address, byte[] body, string type, IReadOnlyDictionary<string, string>? headers = null, float timeoutSeconds = 30)
    {
        var content = new ByteArrayContent(body);
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(type);
        return new WebRequest(HttpMethod.Post, address, content, headers, timeoutSeconds);
    }

    WebRequest(HttpMethod method, string address, HttpContent? content, IReadOnlyDictionary<string, string>? headers, float timeoutSeconds)
    {
        this.timeoutSeconds = timeoutSeconds;
        cancellation = new CancellationTokenSource(TimeSpan.FromSeconds(timeoutSeconds));
        work = Task.Run(() => Run(method, address, content, headers));
    }

    public bool IsDone => work.IsCompleted;

    /// <summary>Fraction of the response received, 0 to 1. Without a length from the server it stays 0 until the end.</summary>
    public float Progress => IsDone ? 1 : progress;

    /// <summary>Why the request failed, which includes status codes from 400; null while it runs, and if it succeeded.</summary>
    public string? Error => IsDone ? error : null;

    /// <summary>HTTP status code, such as 200; 0 if there was no response.</summary>
    public int Status => IsDone && response != null ? (int)response.StatusCode : 0;

    public byte[] Bytes => IsDone ? body : [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    async Task Run(HttpMethod method, string address, HttpContent? content, IReadOnlyDictionary<string, string>? headers)
    {
        try
        {
            using var request = new HttpRequestMessage(method, address) { Content = content };
            foreach (var (name, value) in headers ?? new Dictionary<string, string>())
                request.Headers.TryAddWithoutValidation(name, value);
            response = await client.Value.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation.Token);
            body = await Receive(response.Content);
            if (!response.IsSuccessStatusCode)
                error = $"{(int)response.StatusCode} {response.ReasonPhrase}";
        }
        catch (OperationCanceledException)
        {
            error = $"no answer within {timeoutSeconds} s";
        }
        catch (Exception exception) when (exception is HttpRequestException or IOException or InvalidOperationException
            or UriFormatException or NotSupportedException)
        {
            error = exception.Message;
        }
        finally
        {
            cancellation.Dispose();
        }
    }

    async Task<byte[]> Receive(HttpContent content)
    {
        await using var stream = await content.ReadAsStreamAsync(cancellation.Token);
        using var received = new MemoryStream();
        byte[] buffer = new byte[32 << 10];
        for (int count; (count = await stream.ReadAsync(buffer, cancellation.Token)) > 0;)
        {
            received.Write(buffer, 0, count);
            if (received.Length > MaxResponseBytes)
                throw new IOException($"the answer is longer than {MaxResponseBytes >> 20} MB");
            if (content.Headers.ContentLength is > 0 and var length)
                progress = Math.Min(1, (float)received.Length / length);
        }
        return received.ToArray();
    }
}
