using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The promotion: the skulls of a full rank fly into its badge, and the last one raises the rank.
public sealed partial class GuiQuestEvent
{
    const string SkullName = "Icon1";

    /// <summary>Tweens that play when a new rank is about to show.</summary>
    const int ExitGroup = 2;

    const float FlySeconds = 0.25f, SkullIntervalSeconds = 0.125f;

    /// <summary>The parent of the skull that is copied, and of the target of its copies.</summary>
    public Transform step3;

    /// <summary>The point that the skulls of claimed quests fly to.</summary>
    public Transform skullTarget;

    /// <summary>For developers: grants all skulls that the rank requires.</summary>
    public SceneObject goCheatRank;

    /// <summary>Updates the number of skulls. <see cref="CheckLevelUp"/> is called when the animation ends.</summary>
    public void UpdateNumSkullDelay()
    {
        if (!SceneObject.ActiveInHierarchy)
            return;
        CurrSkullChange();
        foreach (var tween in GetComponentsInChildren<Tweener>())
            if (tween.Group == SkullPulseGroup)
                tween.Replay();
    }

    [Message]
    public void CheckLevelUp()
    {
        if (!runningEffect && !IsRankShowing && Rank is { } rank && Game.currSkull >= rank.SkullsNeeded
            && Tables.configLevelUp.GetConfigByLevel(Game.levelQuestMission + 1) != null)
            StartLevelUp(rank.SkullsNeeded);
    }

    void StartLevelUp(int skulls)
    {
        runningEffect = true;
        var (template, target) = (step3.Find(SkullName)!, step3.Find("back1")!);
        for (int i = 0; i < skulls; i++)
        {
            var skull = template.SceneObject.Copy(step3);
            skull.Transform.SetLocal(template.LocalPosition, Quaternion.Identity, Vector3.One);
            skull.SetActiveWithChildren(true);
            bool isLast = i == 0;                   // the first copy has the longest delay
            float delay = (skulls - i) * SkullIntervalSeconds;
            Tween.Scale(skull.Transform, new Vector3(0.5f), FlySeconds).After(delay);
            Tween.MoveLocal(skull.Transform, target.LocalPosition, FlySeconds).After(delay).Then(() => DestroyIcon1(skull, isLast));
        }
    }

    /// <summary>Called when a skull has arrived. The last one raises the rank.</summary>
    void DestroyIcon1(SceneObject skull, bool showlevelup)
    {
        skull.Destroy();
        if (!showlevelup)
            return;
        Game.questManager.OrNull()?.FinishQuest();
        runningEffect = false;
        RefreshInfo(Game.level);
        QuestPanelUpdateReward();
    }

    /// <summary>
    /// Called when a new rank is about to show. Plays the exit animations of this screen and of the badge on the map.
    /// Their templates have none, because the next quests have just appeared and stay the same.
    /// </summary>
    public void MoveAllOut()
    {
        foreach (var tween in GetComponentsInChildren<Tweener>())
            if (tween.Group == ExitGroup)
                tween.Replay();
        foreach (var tween in GuiManager.FindMap()?.rankIconController.GetComponentsInChildren<Tweener>() ?? [])
            if (tween.Group is ExitGroup or RankIconControl.ExitGroup)
                tween.Replay();
    }

    [Message]
    public void OnBtnCheatRankClick()
    {
        if (!RunningEffect && Rank is { } rank)
            Game.currSkull = rank.SkullsNeeded;
    }
}
