using Morvane.Engine;

namespace QProject;

/// <summary>
/// The map's large textures. They are unloaded from the graphics card during battles,
/// and loaded again before the map is shown.
/// </summary>
public sealed class BoTextureDu : Component
{
    /// <summary>Seconds after the start of a battle until they are unloaded.</summary>
    const float UnloadDelaySeconds = 1;

    public List<PictureWidget> mapsMaterial = [];

    public bool enableUnload = true;

    /// <summary>
    /// Called when a battle has started. The map is hidden by then, so <see cref="QSystem"/> has to run the coroutine.
    /// </summary>
    public void boTexture1()
    {
        if (enableUnload)
            Game.StartRoutine(Unload());
    }

    IEnumerator<Wait> Unload()
    {
        yield return Wait.Seconds(UnloadDelaySeconds);
        if (Game.curSceneID != SceneID.Map)
            botTextCommand();
    }

    void botTextCommand()
    {
        foreach (var background in mapsMaterial)
            background.Picture?.Release();
    }

    /// <summary>Starts to load them again while the map's scene is still loading.</summary>
    public void reloadTextureWhenNeed()
    {
        foreach (var background in mapsMaterial)
            background.Picture?.Prepare();
    }
}
