using System.Runtime.CompilerServices;
using Xunit;

namespace Morvane.Engine.Tests;

public class ResourcesTests : ContentTest
{
    [Fact]
    public void Resource_names_may_contain_dots_and_either_slash_and_may_be_aliases()
    {
        Write("names.tsv", "name\tpath\nConfig/Weapon_4.15_C\tConfig/Weapon_4.15\nbroken\n");
        Write("Config/Weapon_4.15.tsv", "\uFEFFid\tимя");
        string[] paths = ["Config/Weapon_4.15", @"Config\Weapon_4.15", "Config/Weapon_4.15_C"];
        Assert.All(paths, path => Assert.Equal("id\tимя", Resources.Text(path)));
        Assert.StartsWith("content/names.tsv:3: ", Assert.Single(Log.Errors));
    }

    [Theory]
    [InlineData("Config/Weapon_4")]
    [InlineData("")]
    [InlineData("../outside")]
    public void A_missing_resource_returns_null_and_is_logged_once(string path)
    {
        Write("Config/Weapon_4.15.tsv", "id");
        Write("../outside.tsv", "id");
        Assert.Null(Resources.Text(path));
        Assert.Null(Resources.Text(path));
        Assert.Equal($"There is no resource {path}", Assert.Single(Log.Errors));
    }

    [Fact]
    public void A_damaged_image_returns_null_and_is_logged()
    {
        Write("Pictures/Moon.png", "no picture");
        Assert.Null(Resources.Texture("Pictures/Moon"));
        Assert.Equal("content/Pictures/Moon.png cannot be read: it is no PNG, JPEG or WebP picture", Assert.Single(Log.Errors));
    }

    [Fact]
    public void Releasing_unused_resources_keeps_referenced_ones()
    {
        Write("Held.yaml", "name: Held");
        Write("Loose.yaml", "name: Loose");
        var referenced = Resources.Template("Held");
        var unreferenced = LoadAndForget("Loose");
        Resources.ReleaseUnused();
        Assert.Same(referenced, Resources.Template("Held"));
        Assert.False(unreferenced.TryGetTarget(out _));
        Assert.NotNull(Resources.Template("Loose"));
    }

    /// <summary>Another thread loads a battle while the map releases its resources.</summary>
    [Fact]
    public void Resources_requested_during_a_release_are_kept()
    {
        Write("Asked.txt", "");
        var cache = new ResourceCache<object>(static (_, _) => new object(), ".txt");
        var referenced = cache.Get("Asked");
        cache.WeakenReferences();
        Assert.NotNull(referenced);
        Assert.Same(referenced, cache.Get("Asked"));
        cache.RestoreReferences();
        Assert.Same(referenced, cache.Get("Asked"));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference<Template> LoadAndForget(string path) => new(Resources.Template(path)!);
}
