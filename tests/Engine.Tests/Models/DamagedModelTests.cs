using Xunit;

namespace Morvane.Engine.Tests;

public class DamagedModelTests : ContentTest
{
    static readonly byte[] intactModel = File.ReadAllBytes(Path.Combine(FindContent(), "Zombies/policeman_Head.glb"));

    /// <summary>Returns the game's own content folder, not that of this test.</summary>
    static string FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); ; folder = folder.Parent!)
            if (Directory.Exists(Path.Combine(folder.FullName, "content")))
                return Path.Combine(folder.FullName, "content");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    [InlineData(3000)]
    [InlineData(20000)]
    public void A_truncated_model_is_logged_once_and_shown_as_a_box(int length)
    {
        File.WriteAllBytes(Write("Cut.glb", ""), intactModel[..length]);
        for (int i = 0; i < 2; i++)
        {
            var figure = new SceneObject("Shown").AddComponent<Figure>();
            figure.Model = "Cut";
            AdvanceFrames();
            Assert.Same(ModelFile.Placeholder, figure.File);
            Assert.Equal((1, 3), (figure.VisibleRanges.Length, figure.BoneRows.Length));
        }
        string error = Assert.Single(Log.Errors);
        Assert.Contains("content/Cut.glb cannot be read", error);
        Assert.DoesNotContain("\n", error);
    }

    [Fact]
    public void Any_damaged_byte_gives_an_error_line_or_a_model_but_never_an_exception()
    {
        var random = new Random(5);
        for (int i = 0; i < 200; i++)
        {
            byte[] damaged = [.. intactModel];
            damaged[random.Next(i < 150 ? 5000 : damaged.Length)] = (byte)random.Next(256);
            File.WriteAllBytes(Write($"Damaged{i}.glb", ""), damaged);
            var figure = new SceneObject("Shown").AddComponent<Figure>();
            figure.Model = $"Damaged{i}";
            AdvanceFrames();
            Assert.True(figure.BoneRows.Length > 0 || figure.File.Surfaces.Count == 0);
        }
    }

    [Fact]
    public void A_wrong_path_in_a_template_is_logged_with_its_line()
    {
        Write("Zombie.yaml", "components:\n- Figure: {model: Zombies/polceman}\n- ClipPlayer: {clips: [Walk/Idle]}\n");
        var zombie = Resources.Template("Zombie")!.Create();
        AdvanceFrames();
        Assert.Same(ModelFile.Placeholder, zombie.GetComponent<Figure>()!.File);
        Assert.Equal(["content/Zombie.yaml:2: There is no resource Zombies/polceman", "content/Zombie.yaml:3: There is no clip Idle in Walk"], Log.Errors);
    }

    [Fact]
    public void A_missing_clip_is_logged_with_its_model()
    {
        File.WriteAllBytes(Write("Zombies/Head.glb", ""), intactModel);
        Assert.Null(Resources.Clip("Zombies/Head/Normal.Idle"));
        Assert.Null(Resources.Clip("Zombies/Head/Normal.Idle"));
        Assert.Null(Resources.Clip("Nowhere/Normal.Idle"));
        Assert.Equal(["There is no clip Normal.Idle in Zombies/Head", "There is no clip Normal.Idle in Nowhere"], Log.Errors);
    }
}
