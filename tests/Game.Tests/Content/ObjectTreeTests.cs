using Morvane.Engine;
using Morvane.Game.Tests.Config.Rules;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Content;

/// <summary>Checks every screen, scene, object and effect in YAML, with everything that it refers to.</summary>
public class ObjectTreeTests : TableRules
{
    public ObjectTreeTests() => QSystem.instance.RefreshAllLabelInGuiManager();         // so that labels can load their texts

    static IEnumerable<string> Files => Directory.EnumerateFiles(Resources.Folder, "*.yaml", SearchOption.AllDirectories);

    /// <summary>All YAML files are templates, except for the markers of scenes and the shared values of effects.</summary>
    [Fact]
    public void Each_template_can_be_created_without_errors()
    {
        var paths = Files
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(Resources.Folder, file), null).Replace('\\', '/'))
            .Where(path => !path.StartsWith("Places/", StringComparison.Ordinal) && path is not ("Effects/emitters" or "Effects/pictures"));
        var failed = paths.Where(path => Resources.Template(path)?.Original is null).ToList();
        AssertNoFaults([.. Log.Errors, .. failed.Select(path => $"{path} cannot be created")]);
    }

    /// <summary>Texts from 20000 on are renumbered whenever one is added or removed.</summary>
    [Fact]
    public void No_template_refers_to_a_text_id_that_may_change() =>
        Assert.All(Files, file => Assert.DoesNotMatch(@"textId: [23]\d{4}\b", File.ReadAllText(file)));
}
