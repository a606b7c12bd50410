using Morvane.Engine;

namespace QProject;

// The result of a battle with targets, with one line for each kind of target.
public sealed partial class ControlResult
{
    const float RowDelaySeconds = 0.5f;

    public void ShowCrossbowResult()
    {
        ShowResultScreen(hasWaves: false);
        SetTitle(Game.IsWin);
        goCounts.SetActive(false);
        goCrossbowResult.SetActiveWithChildren(true);
        if (Battle.currBattle is { } battle)
        {
            ReportBattleEnd(battle, Game.IsWin);
            Game.idGunRecommand = battle.suggestGun;
        }
        else
        {
            Log.Error($"The mission {Game.curMissionSelect} has no battle");
        }
        StartRoutine(CreateTotalReward(2, isEndlessMission: false));
        StartRoutine(ShowBtnQuit(2.5f));
        ShowTargets();
        CleanUpBattlefield();
    }

    void ShowTargets()
    {
        var rows = goCrossbowResultItem.Transform;
        float delay = 0;
        int next = 0;
        foreach (var target in Tables.configCrossbowObject)
        {
            if (next == rows.ChildCount)
                break;
            var row = rows.GetChild(next++);
            if (target.Score < 1)
                continue;
            int count = TargetObject.GetNumofObjectDestroyed(target.ObjectId);
            T GetPart<T>(string name) where T : Component => row.Find(name)!.SceneObject.GetComponent<T>()!;
            GetPart<Label>("lbnumofobject").Text = $"x{count}";
            GetPart<Sprite>("Icon").SpriteName = target.spritename;
            GetPart<Sprite>("TokenIcon").SpriteName = TokenSprite;
            var points = GetPart<Label>("lbnumoftoken");
            points.Text = QUtil.GetStringFormatNum(count * target.Score);
            delay += RowDelaySeconds;
            StartRoutine(RunTweenScaleDelay(row.SceneObject, delay));
            StartRoutine(RunLikeGameZBK_HS(delay, count * target.Score, points));
        }
    }
}
