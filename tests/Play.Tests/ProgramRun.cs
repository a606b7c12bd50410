using System.Diagnostics;

namespace Morvane.Play.Tests;

/// <summary>The result of running one of our programs.</summary>
sealed record ProgramRun(int ExitCode, string Output, string Errors)
{
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(4);

    /// <summary>The folder of the repository.</summary>
    public static readonly string Root = FindRoot();

    /// <param name="program">Name of the assembly, which is in the same folder as these tests.</param>
    public static async Task<ProgramRun> Execute(VirtualScreen screen, string program, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, program + ".dll"), .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        if (screen.Display != null)
            start.Environment["DISPLAY"] = screen.Display;
        using var process = Process.Start(start)!;
        var (output, errors) = (process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync());
        using var end = new CancellationTokenSource(timeout);
        try
        {
            await process.WaitForExitAsync(end.Token);
        }
        catch (OperationCanceledException)
        {
            process.Kill(entireProcessTree: true);
            return new ProgramRun(-1, await output, $"{await errors}\nStill running after {timeout.TotalMinutes} minutes");
        }
        return new ProgramRun(process.ExitCode, await output, await errors);
    }

    /// <summary>Returns the path of a screenshot, in a folder that is easy to find after a run.</summary>
    public static string GetScreenshotPath(string name)
    {
        string file = Path.Combine(Root, "shots", name + ".png");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Delete(file);
        return file;
    }

    static string FindRoot()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder.Parent != null && !File.Exists(Path.Combine(folder.FullName, "Morvane.slnx")))
            folder = folder.Parent;
        return folder.FullName;
    }
}
