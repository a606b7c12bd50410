using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows a logo when the program starts, until the scene of the start screen is ready. Later the same scene is the world
/// map, which does not need this.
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
