using Morvane.Engine;

namespace QProject;

/// <summary>
/// Loads the scene of the start screen when the program starts. A logo is visible while that scene is activated. Later the
/// scene that contains this component is the world map, which does not need it.
/// </summary>
public sealed class InitGame : Component
{
    const float PollSeconds = 0.05f;

    /// <summary>Progress at which a scene is ready and waits to be activated.</summary>
    const float ReadyProgress = 0.9f;

    protected override void OnCreated()
    {
        var camera = Transform.Find("Camera")?.SceneObject;
        var frameRateDisplay = Transform.Find("MAPHUDFPS")?.SceneObject;
        if (QSystem.after_initscene)
        {
            frameRateDisplay?.SetActive(true);
            camera?.Destroy();
            return;
        }
        frameRateDisplay?.Destroy();
        camera?.SetActive(true);
    }

    protected override void OnFirstFrame()
    {
        if (!QSystem.after_initscene)
            StartRoutine(LoadSplash(Transform.Find("Camera/Canvas/logo")?.SceneObject));
    }

    static IEnumerator<Wait> LoadSplash(SceneObject? logo)
    {
        var loading = Scenes.LoadInBackground((int)SceneID.Splash);
        loading.MayActivate = false;
        while (!loading.IsDone)
        {
            if (loading.Progress >= ReadyProgress)
            {
                logo?.SetActive(true);
                loading.MayActivate = true;
            }
            yield return Wait.RealSeconds(PollSeconds);
        }
    }
}
