using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>A screen from a template, as in the game.</summary>
public abstract class SampleScreen(string template) : Exhibit
{
    protected sealed override void Build()
    {
        var root = new SceneObject("Root").AddComponent<UiRoot>().Transform;
        Resources.Template("Prefab/UI/Samples/" + template)!.Create(root);
    }
}

/// <summary>A full screen with a list that scrolls.</summary>
public sealed class ShopScreen() : SampleScreen("Shop");

/// <summary>A sheet of paper that hangs from a thread, with a stamp.</summary>
public sealed class ResultScreen() : SampleScreen("Result");
