using Morvane.Engine;

namespace QProject;

/// <summary>The map's large pictures: they leave the graphics card while a battle needs it, and are back before the map is.</summary>
public sealed class BoTextureDu : Component
{
    /// <summary>Seconds that a battle has to begin before they go.</summary>
    const float Pause = 1;

    public List<PictureWidget> mapsMaterial = [];

    public bool enableUnload = true;

    /// <summary>A battle has begun. The map is hidden by then: somebody else has to wait for it.</summary>
    public void boTexture1()
    {
        if (enableUnload)
            Game.StartRoutine(Unload());
    }

    IEnumerator<Wait> Unload()
    {
        yield return Wait.Seconds(Pause);
        if (Game.curSceneID != SceneID.Map)
            botTextCommand();
    }

    void botTextCommand()
    {
        foreach (var ground in mapsMaterial)
            ground.Picture?.Release();
    }

    /// <summary>Begins to read them again while the way to the map is still being loaded.</summary>
    public void reloadTextureWhenNeed()
    {
        foreach (var ground in mapsMaterial)
            ground.Picture?.Prepare();
    }
}
