using System.Diagnostics;
using Xunit;

namespace Morvane.Play.Tests;

/// <summary>An invisible display that all play tests share. On Windows they open real windows.</summary>
public sealed class VirtualScreen : IDisposable
{
    readonly Process? server;

    /// <summary>The value of DISPLAY for programs; null to leave it unchanged.</summary>
    public string? Display { get; }

    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux())
            return;
        server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1920x1080x24", "-nolisten", "tcp"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        Display = ":" + (server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb did not start: " + server.StandardError.ReadToEnd()));
    }

    public void Dispose()
    {
        server?.Kill();
        server?.Dispose();
    }
}

[CollectionDefinition(Name)]
public sealed class ScreenCollection : ICollectionFixture<VirtualScreen>
{
    public const string Name = "on screen";
}
