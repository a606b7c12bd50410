using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows how a box shakes, bursts and reveals one reward after another, with fireworks until it is claimed.
/// This is only an animation: the caller pays.
/// </summary>
public sealed class OpenBoxScreen : Component
{
    const string Idle = "Idle";

    /// <summary>Height of the fireworks above the centre, to which a random offset is added.</summary>
    const int FireworkHeight = 222;

    // Seconds before each step of the animation.
    const float ShakeDelay = 0.7f, FirstRewardDelay = 0.5f, RewardDelay = 0.25f, CloseDelay = 0.35f;

    /// <summary>Scales of the icon: for skins and gloves, and for most other rewards.</summary>
    const float SkinScale = 0.3f, ItemScale = 0.45f;

    /// <summary>
    /// Seconds after the last claim for which no box can be opened. The claim button covers the one that buys the
    /// next box, which a second click would press.
    /// </summary>
    const float CooldownAfterClaim = 1;

    public SceneObject goContent, btnClaim, BoxLightEffect, OpenEffect, fireworkEffectRoot;
    public TweenScale contentScale;
    public TweenAlpha alphaItem;
    public Widget ItemRoot;
    public Sprite boxClosed, boxOpened, rewardIcon, rewardSubIcon;
    public TriggerAnimator boxClosedAnim, boxOpenedAnim, itemShowAnim;
    public Label rewardNumber;

    [Runtime] public IReadOnlyList<EventReward> curRewards = [];
    [Runtime] public int curRewardIndex;

    Action? OpenDoneCallback;
    bool isPlayFirework;

    /// <summary>The time at which the next firework starts.</summary>
    float lastTimePlayFirework;
    int fireworkIndex;
    float cooldownEnd;

    /// <summary>Whether the player has just claimed the last reward. Another click must not open the next box.</summary>
    public bool IsOnCooldown => Clock.Time < cooldownEnd;

    /// <param name="rewards">The rewards in the order in which they appear.</param>
    /// <param name="closedSprite">Sprite of the box before it bursts.</param>
    /// <param name="openSprite">Sprite of the box after it has burst.</param>
    /// <param name="callback">Called when the player has seen everything.</param>
    public void StartOpenBox(IReadOnlyList<EventReward> rewards, string closedSprite, string openSprite, Action? callback)
    {
        if (rewards.Count == 0)
        {
            callback?.Invoke();
            return;
        }
        (curRewards, curRewardIndex, OpenDoneCallback) = (rewards, 0, callback);
        (boxClosed.SpriteName, boxOpened.SpriteName) = (closedSprite, openSprite);
        ItemRoot.Alpha = 0;
        SoundManager.instance.SetBackSoundVolume(0);
        Screens.ShowShow(goContent);
        SetClaimEnabled(false);
        ContentScale(Vector3.Zero, Vector3.One);
        ShowBox(isOpen: false);
        BoxLightEffect.SetActive(true);
        RunAfter(ShakeDelay, () => boxClosedAnim.Trigger("Shake"));
    }

    void ShowBox(bool isOpen)
    {
        boxClosedAnim.SceneObject.SetActive(!isOpen);
        boxOpenedAnim.SceneObject.SetActive(isOpen);
        OpenEffect.SetActive(isOpen);
    }

    /// <summary>Called by the animation when the closed box has shaken. Replaces it with the open one.</summary>
    public void ShakeDone()
    {
        boxClosedAnim.Trigger(Idle);
        ShowBox(isOpen: true);
        boxOpenedAnim.Trigger("Open");
        SoundManager.instance.PlayAudio2D(EffectID.Grenades_Explose, volume: 0.25f);
        OpenEffect.GetComponent<Effect>()?.Restart();
    }

    /// <summary>Called by the animation when the box is open.</summary>
    public void OpenDone() => RunAfter(FirstRewardDelay, Claim);

    /// <summary>Starts the animation that takes the next reward out of the box.</summary>
    void Claim()
    {
        RunAfter(RewardDelay, () => itemShowAnim.Trigger(Idle));
        boxOpenedAnim.Trigger("Get");
        SoundManager.instance.PlayAudio2D(EffectID.GiftReiceve, delay: 0.75f);
    }

    /// <summary>Called by the animation when the next reward leaves the box.</summary>
    public void ShowReward()
    {
        if (curRewardIndex >= curRewards.Count)
            return;
        ShowItem(curRewards[curRewardIndex]);
        itemShowAnim.Trigger("Show");
    }

    /// <summary>Called by the animation when the reward has appeared. The player can now claim it.</summary>
    public void ShowClaimBtn()
    {
        SetClaimEnabled(true);
        isPlayFirework = true;
    }

    [Message]
    public void OnBtnClaim()
    {
        SetClaimEnabled(false);
        isPlayFirework = false;
        alphaItem.Replay();
        if (++curRewardIndex < curRewards.Count)
        {
            Claim();
            return;
        }
        cooldownEnd = Clock.Time + CooldownAfterClaim;
        BoxLightEffect.SetActive(false);
        ContentScale(Vector3.One, Vector3.Zero);
        RunAfter(CloseDelay, DoneOpenBoxScreen);
    }

    void DoneOpenBoxScreen()
    {
        Screens.HideHide(goContent);
        GuiManager.FindMap()?.UpdateGoldAndCash();
        SoundManager.instance.SetBackSoundVolume(1);
        OpenDoneCallback?.Invoke();
    }

    void SetClaimEnabled(bool isEnabled) => btnClaim.GetComponent<Button>()!.Enabled = isEnabled;

    void ContentScale(Vector3 from, Vector3 to)
    {
        (contentScale.From, contentScale.To) = (from, to);
        contentScale.Replay();
    }

    void RunAfter(float seconds, Action action) => StartRoutine(WaitAndRun(seconds, action));

    static IEnumerator<Wait> WaitAndRun(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    protected override void OnFrame()
    {
        if (!isPlayFirework || Clock.Time <= lastTimePlayFirework)
            return;
        lastTimePlayFirework = Clock.Time + GetFireworkInterval(curRewards[curRewardIndex].type);
        PlayFirework();
    }

    /// <summary>Returns the seconds between fireworks, which are more frequent for the event's skins.</summary>
    static float GetFireworkInterval(LazyEventRewardEnum kind) => kind switch
    {
        LazyEventRewardEnum.FARM_SKIN => 0.35f,
        LazyEventRewardEnum.PAY_SKIN => 0.5f,
        _ => 1,
    };

    void PlayFirework()
    {
        var fireworks = fireworkEffectRoot.Transform;
        var firework = fireworks.GetChild(fireworkIndex++ % fireworks.ChildCount);
        firework.LocalPosition = new Vector3(QSystem.random.Next(-250, 250), QSystem.random.Next(-200, 50) + FireworkHeight, 0);
        firework.SceneObject.GetComponent<Effect>()?.Restart();
        SoundManager.instance.PlayAudio2D(EffectID.FireWork, volume: 0.4f);
    }

    void ShowItem(EventReward reward)
    {
        ItemRoot.Alpha = 1;
        bool isPiece = reward.type == LazyEventRewardEnum.GUN_PIECE;
        string? wearable = reward.type switch
        {
            LazyEventRewardEnum.FARM_SKIN when reward.itemId == 0 => $"{EventStatics.eventFarmGun}_{SavedText.Format(EventStatics.eventFarmSkinId)}",
            LazyEventRewardEnum.PAY_SKIN when reward.itemId == 0 => $"{EventStatics.eventPayGun}_{SavedText.Format(EventStatics.eventPaySkinId)}",
            LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN =>
                $"{Tables.configItem.GetPicNameFromID(reward.itemId)}_{SavedText.Format(reward.itemValue)}",
            LazyEventRewardEnum.GLOVE => Tables.configHandSkin.GetHandSkinNameById(reward.itemId),
            _ => null,
        };
        string? gun = isPiece ? Tables.configItem.GetPicNameFromID(reward.itemId) : null;
        QUtil.ShowSprite(rewardIcon, wearable ?? gun ?? LazyEventController.GetSpriteNameByRewardId(reward.type),
            isPiece ? EventStatics.monkeyEventSkinScale : new Vector3(wearable != null ? SkinScale : ItemScale));
        (rewardNumber.Text, rewardNumber.Color) = reward.type switch
        {
            LazyEventRewardEnum.FARM_SKIN when reward.itemId == 0 =>
                (NameOf(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId, EventStatics.eventFarmSkinName), EventStatics.eventFarmSkinColorName),
            LazyEventRewardEnum.PAY_SKIN when reward.itemId == 0 =>
                (NameOf(EventStatics.eventPayGun, EventStatics.eventPaySkinId, EventStatics.eventPaySkinName), EventStatics.eventPaySkinColorName),
            _ => (wearable == null ? $"x{QUtil.GetStringFormatNum(reward.number)}" : "", reward.type == LazyEventRewardEnum.GOLD ? Palette.Gold : Palette.Bone),
        };
        rewardSubIcon.SceneObject.SetActive(isPiece);
    }

    /// <param name="eventName">The event's own name for the skin; may be empty.</param>
    static string NameOf(string gun, int skin, string eventName) => eventName != "" ? eventName : QUtil.GetString(GunSkinManager.instance.GetNameID(gun, skin));
}
