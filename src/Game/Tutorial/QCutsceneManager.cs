using Morvane.Engine;

namespace QProject;

/// <summary>Sends a new player directly into the first battle instead of to the map.</summary>
public sealed class QCutsceneManager : Component
{
    protected override void OnFirstFrame()
    {
        if (QTutorialManager.FirstCourse.Step <= 1)
            LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
        SceneObject.SetActive(false);
    }

    protected override void OnRemoved()
    {
        if (LoadingManager.IsInstanceValid())
            LoadingManager.instance.LoadingSceneEnd -= LoadingSceneEnd;
    }

    void LoadingSceneEnd()
    {
        if (Game.level > 1)
            QTutorialManager.FirstCourse.End();
        if (Game.curSceneID != SceneID.Map || !Game.isShowFirstPlay || QTutorialManager.FirstCourse.Step != 1)
            return;
        int mission = Game.GetIDBattleTutorial();
        if (mission == 0)
            return;                                 // the map has no missions
        Game.curMissionSelect = mission;
        QTutorialManager.isTutorialPlay = true;
        Game.SelectMode(MissionType.Normal);
        Game.SwitchState(GameState.GAME_STATE_LOADING_SENCE);
        SceneObject.DestroyNow();
    }
}
