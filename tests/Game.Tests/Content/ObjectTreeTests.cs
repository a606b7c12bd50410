using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Content;

/// <summary>Every screen, scene, object and effect that is put together in YAML, with all that it refers to.</summary>
public class ObjectTreeTests : Fresh
{
    public ObjectTreeTests() => new SceneObject("System").AddComponent<QSystem>();

    [Fact]
    public void Each_can_be_made_without_a_complaint()
    {
        var paths = Directory.EnumerateFiles(Resources.Folder, "*.yaml", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(Resources.Folder, file), null).Replace('\\', '/'))
            .Where(path => !path.StartsWith("Places/", StringComparison.Ordinal) && path is not ("Effects/emitters" or "Effects/pictures"));
        Assert.All(paths, path => Assert.NotNull(Resources.Template(path)?.Original));
        Assert.Empty(Log.Errors);
    }
}
