using System.Net;
using System.Net.Sockets;
using System.Text;
using Xunit;

namespace Morvane.Engine.Tests;

public class WebRequestTests : EngineTest, IDisposable
{
    readonly TcpListener server = new(IPAddress.Loopback, 0);
    readonly TaskCompletionSource<string> receivedRequest = new();

    string Address => $"http://127.0.0.1:{((IPEndPoint)server.LocalEndpoint).Port}/gifts?id=1";

    /// <summary>Responds to one request with this text. If it is null, the request is received but gets no response.</summary>
    void Respond(string? text)
    {
        server.Start();
        _ = Task.Run(async () =>
        {
            using var client = await server.AcceptTcpClientAsync();
            byte[] buffer = new byte[4096];
            var stream = client.GetStream();
            string received = "";
            // Reads until the headers are complete, and in a POST request also the body "code=7".
            while (!received.Contains("\r\n\r\n") || (received.StartsWith("POST", StringComparison.Ordinal) && !received.Contains("code=7")))
                received += Encoding.UTF8.GetString(buffer, 0, await stream.ReadAsync(buffer));
            receivedRequest.SetResult(received);
            if (text == null)
                await Task.Delay(5000);
            else
                await stream.WriteAsync(Encoding.UTF8.GetBytes(text));
        });
    }

    public void Dispose()
    {
        server.Dispose();
        GC.SuppressFinalize(this);
    }

    static void WaitFor(WebRequest request) => Assert.True(SpinWait.SpinUntil(() => request.IsDone, 10_000));

    [Fact]
    public async Task A_response_has_its_status_code_and_text()
    {
        Respond("HTTP/1.1 200 OK\r\nContent-Length: 6\r\n\r\nПри");
        var request = WebRequest.Post(Address, "code=7"u8.ToArray(), "text/plain", new Dictionary<string, string> { ["X-Id"] = "7" });
        WaitFor(request);
        Assert.Equal((null, 200, "При", 1f), (request.Error, request.Status, request.Text, request.Progress));
        string received = await receivedRequest.Task;
        Assert.StartsWith("POST /gifts?id=1 ", received);
        Assert.Contains("X-Id: 7", received);
    }

    [Theory]
    [InlineData("HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n", "404 Not Found", 404)]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\ncut", "", 200)]
    [InlineData(null, "no answer within 0.3 s", 0)]
    public void A_failed_request_reports_its_error(string? response, string error, int status)
    {
        Respond(response);
        var request = WebRequest.Get(Address, timeoutSeconds: response == null ? 0.3f : 30);
        WaitFor(request);
        Assert.StartsWith(error, request.Error);
        Assert.Equal(status, request.Status);
    }

    [Fact]
    public void An_invalid_address_fails_without_an_exception()
    {
        var request = WebRequest.Get("gifts");
        WaitFor(request);
        Assert.NotNull(request.Error);
    }
}
