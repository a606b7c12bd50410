using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The steps in which a finished quest is claimed automatically.
public sealed partial class GuiQuestItem
{
    public enum STEP { MOVE_SKULL_N = -1, MOVE_SKULL_1 = 0, MOVE_SKULL_2 = 1, MOVE_SKULL_3 = 2, MOVE_SKULL_F = 3 }

    // Tween groups: path and size of the skull, below groupOB2, and the entry of the next quest, below groupOB1.
    const int SkullPathGroup = 3000, SkullScaleGroup = 3001, NextQuestGroup = 12;

    /// <summary>A step counts as stuck after this many times its duration.</summary>
    const float StuckFactor = 5;

    const float SlideSeconds = 0.3f, SlideDistance = 1000;

    /// <summary>The background of a finished quest.</summary>
    public SceneObject bkgFinish;

    /// <summary>The stamp on a finished quest.</summary>
    public Stamp iconCheck;

    /// <summary>The row, which slides away, and the parent of the flying skull.</summary>
    public SceneObject groupOB1, groupOB2;
    public Transform skullSource, skullTarget1, skullTarget2;
    public SceneObject skullNumber;

    /// <summary>Seconds that a claimed row takes to slide away.</summary>
    public float outTime = SlideSeconds;

    /// <summary>Seconds before a claimed row slides away.</summary>
    public float outTimeDelay1 = 1.5f;

    /// <summary>The same delay for a quest that was skipped for gold.</summary>
    public float outTimeDelay2 = 0.3f;

    /// <summary>The delay that applies to the current quest.</summary>
    [Runtime] public float useDelay;

    /// <summary>Seconds until the current step counts as stuck.</summary>
    [Runtime] public float moveSkullStepTime = float.MaxValue;
    [Runtime] public STEP moveSkullStep = STEP.MOVE_SKULL_N;
    [Runtime] public bool RunningEffect;

    /// <summary>Whether the reward of another quest has finished this one after its row appeared.</summary>
    internal bool IsFinishedByOtherQuest => !RunningEffect && skip.SceneObject.ActiveSelf && Quest is { IsDone: true };

    /// <summary>Called when the row has appeared. Claims the quest if it is finished.</summary>
    [Message]
    public void CheckMyQuest()
    {
        RunningEffect = false;
        if (questRecord is not { } row || Quest is not { IsDone: true } quest)
            return;
        if (quest.rewarded)
        {
            ShowNextQuest();                              // the game ended while the row was sliding away
            return;
        }
        if (skip.SceneObject.ActiveSelf)
            RefreshInfo(row.questId);               // finished by the reward of another quest
        Pay(row, quest);
        parentHandler.OrNull()?.QuestPanelUpdateReward();
        Game.CallQuestComplete();
        bkgFinish.SetActiveWithChildren(true);
        iconCheck.Text = QUtil.GetString(TextId.Completed);
        iconCheck.PlayStampAnimation();
        ShootSkulls(row.skull);
        RunningEffect = true;
        groupOB2.SetActiveWithChildren(true);
        Fly(skullSource, skullTarget1, seconds: 1);
        ScaleSkull(1, 2.5f, seconds: 0.5f, STEP.MOVE_SKULL_1, nameof(MoveSkull1));
        if (!Record.skippedQuest.Contains(row.questId))
            Game.trackingManager.OrNull()?.QuestCompleted(row, isSkipped: false, cost: 0, PriceType.PriceTypePay);
    }

    /// <summary>Fires one shot into the stamp for each skull of the reward.</summary>
    void ShootSkulls(int skulls)
    {
        for (int i = 0; i < skulls; i++)
            EffectPoolManager.instance.ShowHoldBullet(iconCheck.Transform.Position, r: 0.1f, destroyTime: 0.5f, delay: i * 0.2f);
    }

    /// <summary>Pays the reward at once, except for the skulls, which are pending until their animation ends.</summary>
    void Pay(QuestRecord row, QuestData quest)
    {
        quest.rewarded = true;
        QNofitication.instance.RemoveWaiting(NotifycationType.Quest);
        var rewards = new List<Reward> { new(RewardKind.Cash, quest.rewardPaymentMoney) };
        if (row.idBoost != 0 && row.numBoost != 0 && RewardCodes.FromShop(row.idBoost, row.numBoost, nameof(ConfigQuest), row.questId) is { } boost)
        {
            rewards.Add(boost);
            Game.trackingManager.OrNull()?.LogGA_BuyItem(TrackingManager.GAVirtualCurrency.OTHER, 0, NameOf(row.idBoost), row.numBoost,
                TrackingManager.GAGameLocation.QUEST);
        }
        Game.SavePendingReward(SkullSource, [new Reward(RewardKind.Skulls, row.skull)]);
        Game.Grant(rewards, $"quest {row.questId}", isShown: false);
        PlayerActions.QuestClaimed();
    }

    static string NameOf(int item) => item switch
    {
        QSystem.GrenadesShopId => "Grenades",
        QSystem.AidKitsShopId => "AidKit",
        _ => Game.GetBoostNameById(item),
    };

    /// <summary>Source of the pending reward with this row's skulls.</summary>
    string SkullSource => $"skulls {questRecord?.questId}";

    [Message] public void MoveSkull1() => ScaleSkull(2.5f, 3.5f, seconds: 0.25f, STEP.MOVE_SKULL_2, nameof(MoveSkull2));

    [Message]
    public void MoveSkull2()
    {
        skullNumber.SetActive(false);
        ScaleSkull(3.5f, 2.5f, seconds: 0.25f, STEP.MOVE_SKULL_3, nameof(MoveSkull3));
    }

    [Message]
    public void MoveSkull3()
    {
        if (parentHandler.OrNull()?.skullTarget is { } rank)
            skullTarget2.Position = rank.Position;
        Fly(skullTarget1, skullTarget2, seconds: 0.25f);
        ScaleSkull(2.5f, 1.5f, seconds: 0.25f, STEP.MOVE_SKULL_F, nameof(MoveOut));
    }

    void Fly(Transform from, Transform to, float seconds)
    {
        if (Find<TweenPosition>(SkullPathGroup) is not { } tween)
            return;
        (tween.From, tween.To, tween.Duration) = (from.LocalPosition, to.LocalPosition, seconds);
        tween.Replay();
    }

    /// <summary>Changes the size of the skull, and then starts the next step.</summary>
    void ScaleSkull(float from, float to, float seconds, STEP step, string nextMessage)
    {
        if (Find<TweenScale>(SkullScaleGroup) is not { } tween)
            return;
        (tween.From, tween.To, tween.Duration) = (new Vector3(from), new Vector3(to), seconds);
        tween.Finish = [new MessageCall { Target = SceneObject, Method = nextMessage }];
        tween.Replay();
        (moveSkullStep, moveSkullStepTime) = (step, seconds * StuckFactor);
    }

    T? Find<T>(int group) where T : Tweener => groupOB2.GetComponentsInChildren<T>(true).Find(tween => tween.Group == group);

    /// <summary>Called when the skulls have arrived. The row slides away to show the next quest.</summary>
    [Message]
    public void MoveOut()
    {
        (moveSkullStep, moveSkullStepTime) = (STEP.MOVE_SKULL_N, float.MaxValue);
        groupOB2.SetActive(false);
        Slide(SlideDistance, outTime, useDelay, OnCompletedMoveOut);
        useDelay = outTimeDelay1;
        Game.PayPendingReward(SkullSource);
    }

    void Slide(float x, float seconds, float delay, Action onCompleted) =>
        Tween.MoveLocal(groupOB1.Transform, new Vector3(x, 0, 0), seconds).With(Ease.BounceInOut).After(delay).Then(onCompleted);

    void OnCompletedMoveOut()
    {
        ShowNextQuest();
        Slide(0, SlideSeconds, 0, OnCompletedMoveIn);
    }

    /// <summary>Shows the next quest instead of this one. If there is none, this one stays.</summary>
    void ShowNextQuest()
    {
        // If the screen was refreshed while the row was sliding, it now shows a quest that is still open.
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
            if (tween.Group == NextQuestGroup)
                tween.Replay();
        RunningEffect = false;
        parentHandler.OrNull()?.ClaimFinishedQuests();
        Game.CallQuestComplete();
        Game.autoPlay.CheckNewAction();
        QTutorialManager.AllowLeavingQuests();
    }

    /// <summary>Restarts a tween that was stopped from outside. Otherwise the screen would stay locked.</summary>
    protected override void OnFrame()
    {
        if (moveSkullStep == STEP.MOVE_SKULL_N)
            return;
        moveSkullStepTime -= Clock.Delta;
        if (moveSkullStepTime > 0)
            return;
        moveSkullStepTime = float.MaxValue;
        if (Find<TweenScale>(SkullScaleGroup) is { Enabled: false } stuck)
            stuck.Enabled = true;
    }
}
