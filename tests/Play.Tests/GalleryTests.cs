using Morvane.Gallery;
using Xunit;

namespace Morvane.Play.Tests;

/// <summary>Opens every exhibit of the gallery and runs its check. The screenshots are kept in shots/gallery.</summary>
[Collection(ScreenCollection.Name)]
public sealed class GalleryTests(VirtualScreen screen)
{
    public static TheoryData<string> Names =>
        [.. typeof(Exhibit).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Exhibit)) && !type.IsAbstract).Select(type => type.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public async Task Exhibit_is_drawn_and_its_check_holds(string name)
    {
        string screenshot = ProgramRun.GetScreenshotPath("gallery/" + name);
        var run = await ProgramRun.Execute(screen, "Gallery", name, "--check", "--shot", screenshot);
        Assert.True(run.ExitCode == 0, run.Errors);
        Assert.True(File.Exists(screenshot));
    }
}
