namespace Morvane.Engine.Tests;

/// <summary>A new run with its own content folder.</summary>
public abstract class WithContent : Fresh, IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("morvane").FullName;

    protected WithContent()
    {
        Resources.Folder = Path.Combine(folder, "content");
        Directory.CreateDirectory(Resources.Folder);
    }

    protected static string Write(string file, string text)
    {
        string place = Path.Combine(Resources.Folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllText(place, text);
        return place;
    }

    public virtual void Dispose()
    {
        Directory.Delete(folder, true);
        GC.SuppressFinalize(this);
    }
}
