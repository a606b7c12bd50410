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
    const float UntilShake = 0.7f, UntilFirstReward = 0.5f, UntilReward = 0.25f, UntilGone = 0.35f;
    const float SkinScale = 0.3f, ItemScale = 0.45f;

    /// <summary>
    /// Seconds after the last claim for which no box can be opened. The claim button covers the one that buys the
    /// next box, which a second click would press.
    /// </summary>
    const float RestAfterClaim = 1;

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
    float lastTimePlayFirework;
    int fireworkIndex;
    float restsUntil;

    /// <summary>Whether the player has just claimed the last reward. Another click must not open the next box.</summary>
    public bool IsResting => Clock.Time < restsUntil;

    /// <param name="rewards">The rewards in the order in which they appear.</param>
    /// <param name="boxclose">Sprites of the box before and after it bursts.</param>
    /// <param name="callback">Called when the player has seen everything.</param>
    public void StartOpenBox(IReadOnlyList<EventReward> rewards, string boxclose, string boxopen, Action? callback)
    {
        if (rewards.Count == 0)
        {
            callback?.Invoke();
            return;
        }
        (curRewards, curRewardIndex, OpenDoneCallback) = (rewards, 0, callback);
        (boxClosed.SpriteName, boxOpened.SpriteName) = (boxclose, boxopen);
        ItemRoot.Alpha = 0;
        SoundManager.instance.SetBackSoundVolume(0);
        Screens.ShowShow(goContent);
        ShowClaim(false);
        ContentScale(Vector3.Zero, Vector3.One);
        ShowBox(isOpen: false);
        BoxLightEffect.SetActive(true);
        After(UntilShake, () => boxClosedAnim.Trigger("Shake"));
    }

    void ShowBox(bool isOpen)
    {
        boxClosedAnim.SceneObject.SetActive(!isOpen);
        boxOpenedAnim.SceneObject.SetActive(isOpen);
        OpenEffect.SetActive(isOpen);
    }

    public void ShakeDone()
    {
        boxClosedAnim.Trigger(Idle);
        ShowBox(isOpen: true);
        boxOpenedAnim.Trigger("Open");
        SoundManager.instance.PlayAudio2D(EffectID.Grenades_Explose, 0, 0.25f);
        OpenEffect.GetComponent<Effect>()?.Restart();
    }

    public void OpenDone() => After(UntilFirstReward, Claim);

    void Claim()
    {
        After(UntilReward, () => itemShowAnim.Trigger(Idle));
        boxOpenedAnim.Trigger("Get");
        SoundManager.instance.PlayAudio2D(EffectID.GiftReiceve, 0.75f);
    }

    public void ShowReward()
    {
        if (curRewardIndex >= curRewards.Count)
            return;
        ShowItem(curRewards[curRewardIndex]);
        itemShowAnim.Trigger("Show");
    }

    public void ShowClaimBtn()
    {
        ShowClaim(true);
        isPlayFirework = true;
    }

    [Message]
    public void OnBtnClaim()
    {
        ShowClaim(false);
        isPlayFirework = false;
        alphaItem.Replay();
        if (++curRewardIndex < curRewards.Count)
        {
            Claim();
            return;
        }
        restsUntil = Clock.Time + RestAfterClaim;
        BoxLightEffect.SetActive(false);
        ContentScale(Vector3.One, Vector3.Zero);
        After(UntilGone, DoneOpenBoxScreen);
    }

    void DoneOpenBoxScreen()
    {
        Screens.HideHide(goContent);
        GuiManager.FindMap()?.UpdateGoldAndCash();
        SoundManager.instance.SetBackSoundVolume(1);
        OpenDoneCallback?.Invoke();
    }

    void ShowClaim(bool isReady) => btnClaim.GetComponent<Button>()!.Enabled = isReady;

    void ContentScale(Vector3 from, Vector3 to)
    {
        (contentScale.From, contentScale.To) = (from, to);
        contentScale.Replay();
    }

    void After(float seconds, Action action) => StartRoutine(Wait(seconds, action));

    static IEnumerator<Wait> Wait(float seconds, Action action)
    {
        yield return Morvane.Engine.Wait.Seconds(seconds);
        action();
    }

    protected override void OnFrame()
    {
        if (!isPlayFirework || Clock.Time <= lastTimePlayFirework)
            return;
        lastTimePlayFirework = Clock.Time + BetweenFireworks(curRewards[curRewardIndex].type);
        PlayFirework();
    }

    /// <summary>Seconds between fireworks, which are more frequent for the event's skins.</summary>
    static float BetweenFireworks(LazyEventRewardEnum kind) => kind switch
    {
        LazyEventRewardEnum.FARM_SKIN => 0.35f,
        LazyEventRewardEnum.PAY_SKIN => 0.5f,
        _ => 1,
    };

    void PlayFirework()
    {
        var fireworks = fireworkEffectRoot.Transform;
        var firework = fireworks.GetChild(fireworkIndex++ % fireworks.ChildCount);
        firework.LocalPosition = new Vector3(QSystem.random.Next(-250, 250), QSystem.random.Next(-200, 50) + 222, 0);
        firework.SceneObject.GetComponent<Effect>()?.Restart();
        SoundManager.instance.PlayAudio2D(EffectID.FireWork, 0, 0.4f);
    }

    void ShowItem(EventReward reward)
    {
        ItemRoot.Alpha = 1;
        bool isPiece = reward.type == LazyEventRewardEnum.GUN_PIECE;
        string? wearable = reward.type switch
        {
            LazyEventRewardEnum.FARM_SKIN when reward.itemId == 0 => $"{EventStatics.eventFarmGun}_{SavedText.Of(EventStatics.eventFarmSkinId)}",
            LazyEventRewardEnum.PAY_SKIN when reward.itemId == 0 => $"{EventStatics.eventPayGun}_{SavedText.Of(EventStatics.eventPaySkinId)}",
            LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN =>
                $"{Tables.configItem.GetPicNameFromID(reward.itemId)}_{SavedText.Of(reward.itemValue)}",
            LazyEventRewardEnum.GLOVE => Tables.configHandSkin.GetHandSkinNameById(reward.itemId),
            _ => null,
        };
        string? gun = isPiece ? Tables.configItem.GetPicNameFromID(reward.itemId) : null;
        QUtil.ShowPicture(rewardIcon, wearable ?? gun ?? LazyEventController.GetSpriteNameByRewardId(reward.type),
            isPiece ? EventStatics.monkeyEventSkinScale : new Vector3(wearable != null ? SkinScale : ItemScale));
        (rewardNumber.Text, rewardNumber.Color) = reward.type switch
        {
            LazyEventRewardEnum.FARM_SKIN when reward.itemId == 0 =>
                (NameOf(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId, EventStatics.eventFarmSkinName), EventStatics.eventFarmSkinColorName),
            LazyEventRewardEnum.PAY_SKIN when reward.itemId == 0 =>
                (NameOf(EventStatics.eventPayGun, EventStatics.eventPaySkinId, EventStatics.eventPaySkinName), EventStatics.eventPaySkinColorName),
            _ => (wearable == null ? $"x{QUtil.GetStringFormatNum(reward.number)}" : "", reward.type == LazyEventRewardEnum.GOLD ? Ink.Gold : Ink.Bone),
        };
        rewardSubIcon.SceneObject.SetActive(isPiece);
    }

    /// <param name="told">The event's own name for the skin; may be empty.</param>
    static string NameOf(string gun, int skin, string told) => told != "" ? told : QUtil.GetString(GunSkinManager.instance.GetNameID(gun, skin));
}
