using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>How a finished quest claims itself, one step after the other.</summary>
public sealed partial class GuiQuestItem
{
    public enum STEP { MOVE_SKULL_N = -1, MOVE_SKULL_1 = 0, MOVE_SKULL_2 = 1, MOVE_SKULL_3 = 2, MOVE_SKULL_F = 3 }

    // Motions below groupOB2: the skull's way and its size, and what comes in with the next quest.
    const int SkullWay = 3000, SkullSize = 3001, NextQuest = 12;

    /// <summary>A step that takes so many times its length has got stuck.</summary>
    const float SlowestStep = 5;

    const float SlideSeconds = 0.3f, SlideWay = 1000;

    /// <summary>What is stamped on a finished quest.</summary>
    public SceneObject bkgFinish;
    public Stamp iconCheck;

    /// <summary>The row, which slides away, and the skull that flies.</summary>
    public SceneObject groupOB1, groupOB2;
    public Transform skullSource, skullTarget1, skullTarget2;
    public SceneObject skullNumber;

    /// <summary>Seconds before a claimed row slides away: after the screen has opened, and after a quest was skipped.</summary>
    public float outTime = SlideSeconds, outTimeDelay1 = 1.5f, outTimeDelay2 = 0.3f;

    [Runtime] public float useDelay, moveSkullStepTime = float.MaxValue;
    [Runtime] public STEP moveSkullStep = STEP.MOVE_SKULL_N;
    [Runtime] public bool RunningEffect;

    /// <summary>The pay of another quest has done this one after the row had come in.</summary>
    internal bool IsDoneByOthers => !RunningEffect && skip.SceneObject.ActiveSelf && Quest is { IsDone: true };

    /// <summary>The row has come in: a finished quest is claimed now.</summary>
    [Message]
    public void CheckMyQuest()
    {
        RunningEffect = false;
        if (questRecord is not { } row || Quest is not { IsDone: true } quest)
            return;
        if (quest.rewarded)
        {
            GiveWay();                              // the game ended while the row was sliding away
            return;
        }
        if (skip.SceneObject.ActiveSelf)
            RefreshInfo(row.questId);               // the pay of another quest has done this one
        Pay(row, quest);
        parentHandler.OrNull()?.QuestPanelUpdateReward();
        Game.CallQuestComplete();
        bkgFinish.SetActiveWithChildren(true);
        iconCheck.Text = QUtil.GetString(TextId.Completed);
        iconCheck.Strike();
        ShootSkulls(row.skull);
        RunningEffect = true;
        groupOB2.SetActiveWithChildren(true);
        Fly(skullSource, skullTarget1, 1);
        Grow(1, 2.5f, 0.5f, STEP.MOVE_SKULL_1, nameof(MoveSkull1));
        if (!Record.skippedQuest.Contains(row.questId))
            Game.trackingManager.OrNull()?.QuestCompleted(row, false, 0, PriceType.PriceTypePay);
    }

    /// <summary>A shot into the stamp for each skull that the quest gives.</summary>
    void ShootSkulls(int skulls)
    {
        for (int i = 0; i < skulls; i++)
            EffectPoolManager.instance.ShowHoldBullet(iconCheck.Transform.Position, 0.1f, 0.5f, i * 0.2f);
    }

    /// <summary>Pays at once; the skulls are on their way until they have arrived.</summary>
    void Pay(QuestRecord row, QuestData quest)
    {
        quest.rewarded = true;
        QNofitication.instance.Forget(NotifycationType.Quest);
        var rewards = new List<Reward> { new(RewardKind.Cash, quest.rewardPaymentMoney) };
        if (row.idBoost != 0 && row.numBoost != 0 && RewardCodes.FromShop(row.idBoost, row.numBoost, nameof(ConfigQuest), row.questId) is { } boost)
        {
            rewards.Add(boost);
            Game.trackingManager.OrNull()?.LogGA_BuyItem(TrackingManager.GAVirtualCurrency.OTHER, 0, NameOf(row.idBoost), row.numBoost,
                TrackingManager.GAGameLocation.QUEST);
        }
        Game.Promise(SkullSource, [new Reward(RewardKind.Skulls, row.skull)]);
        Game.Give(rewards, $"quest {row.questId}", isShown: false);
        Deeds.QuestClaimed();
    }

    static string NameOf(int item) => item switch
    {
        QSystem.GrenadesInShop => "Grenades",
        QSystem.AidKitsInShop => "AidKit",
        _ => Game.GetBoostNameById(item),
    };

    /// <summary>Each row sends its own skulls.</summary>
    string SkullSource => $"skulls {questRecord?.questId}";

    [Message] public void MoveSkull1() => Grow(2.5f, 3.5f, 0.25f, STEP.MOVE_SKULL_2, nameof(MoveSkull2));

    [Message]
    public void MoveSkull2()
    {
        skullNumber.SetActive(false);
        Grow(3.5f, 2.5f, 0.25f, STEP.MOVE_SKULL_3, nameof(MoveSkull3));
    }

    [Message]
    public void MoveSkull3()
    {
        if (parentHandler.OrNull()?.skullTarget is { } rank)
            skullTarget2.Position = rank.Position;
        Fly(skullTarget1, skullTarget2, 0.25f);
        Grow(2.5f, 1.5f, 0.25f, STEP.MOVE_SKULL_F, nameof(MoveOut));
    }

    void Fly(Transform from, Transform to, float seconds)
    {
        if (Find<TweenPosition>(SkullWay) is not { } way)
            return;
        (way.From, way.To, way.Duration) = (from.LocalPosition, to.LocalPosition, seconds);
        way.Replay();
    }

    /// <summary>The skull changes its size, and then the next step comes.</summary>
    void Grow(float from, float to, float seconds, STEP step, string next)
    {
        if (Find<TweenScale>(SkullSize) is not { } size)
            return;
        (size.From, size.To, size.Duration) = (new Vector3(from), new Vector3(to), seconds);
        size.Finish = [new Notice { To = SceneObject, Call = next }];
        size.Replay();
        (moveSkullStep, moveSkullStepTime) = (step, seconds * SlowestStep);
    }

    T? Find<T>(int group) where T : Tweener => groupOB2.GetComponentsInChildren<T>(true).Find(tween => tween.Group == group);

    /// <summary>The skulls have arrived; the row goes, and makes room for the next quest.</summary>
    [Message]
    public void MoveOut()
    {
        (moveSkullStep, moveSkullStepTime) = (STEP.MOVE_SKULL_N, float.MaxValue);
        groupOB2.SetActive(false);
        Slide(SlideWay, outTime, useDelay, OnCompletedMoveOut);
        useDelay = outTimeDelay1;
        Game.KeepPromise(SkullSource);
    }

    void Slide(float x, float seconds, float delay, Action then) =>
        Tween.MoveLocal(groupOB1.Transform, new Vector3(x, 0, 0), seconds).With(Ease.BounceInOut).After(delay).Then(then);

    void OnCompletedMoveOut()
    {
        GiveWay();
        Slide(0, SlideSeconds, 0, OnCompletedMoveIn);
    }

    /// <summary>Shows the next quest in place of this one, which stays when there is none.</summary>
    void GiveWay()
    {
        // The screen may have been filled anew while the row was sliding: what it shows now is still to be done.
        if (questRecord is not { } done || Quest is not { rewarded: true } || Game.questManager.OrNull() is not { } quests)
            return;
        quests.ReceiveQuest(done, out var next);
        if (next != null)
            RefreshInfo(next.questId);
        Game.isGameResourceChanged = true;
    }

    void OnCompletedMoveIn()
    {
        foreach (var tween in groupOB1.GetComponentsInChildren<Tweener>())
            if (tween.Group == NextQuest)
                tween.Replay();
        RunningEffect = false;
        parentHandler.OrNull()?.ClaimDoneByOthers();
        Game.CallQuestComplete();
        Game.autoPlay.CheckNewAction();
        QTutorialManager.AllowWayOutOfQuests();
    }

    /// <summary>A motion that was stopped from outside must not leave the screen locked.</summary>
    protected override void OnFrame()
    {
        if (moveSkullStep == STEP.MOVE_SKULL_N)
            return;
        moveSkullStepTime -= Clock.Delta;
        if (moveSkullStepTime > 0)
            return;
        moveSkullStepTime = float.MaxValue;
        if (Find<TweenScale>(SkullSize) is { Enabled: false } stuck)
            stuck.Enabled = true;
    }
}
