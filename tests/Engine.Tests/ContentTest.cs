namespace Morvane.Engine.Tests;

/// <summary>Base class of tests that write their own content files, each test into a new folder.</summary>
public abstract class ContentTest : EngineTest, IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("morvane").FullName;

    protected ContentTest()
    {
        Resources.Folder = Path.Combine(folder, "content");
        Directory.CreateDirectory(Resources.Folder);
    }

    protected static string Write(string file, string text)
    {
        string path = Path.Combine(Resources.Folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        return path;
    }

    public virtual void Dispose()
    {
        Directory.Delete(folder, true);
        GC.SuppressFinalize(this);
    }
}
