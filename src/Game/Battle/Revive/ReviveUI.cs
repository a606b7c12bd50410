using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Asks a dead player whether to revive for gold, while all zombies are frozen. The price rises each time that this happens
/// in a battle. A video earns some of the gold. When the time is up, the battle is lost.
/// </summary>
public sealed partial class ReviveUI : Component
{
    static readonly PerRun<bool> pausesZombies = new(() => false);

    /// <summary>Whether zombies that spawn now are frozen, too.</summary>
    public static bool isNeedPauseZB { get => pausesZombies.Value; set => pausesZombies.Value = value; }

    /// <summary>Parent of everything that the dialog shows.</summary>
    public SceneObject? content;
    public TagButton? priceSP;
    public Label? lbRemaining, grenadeLb, lbTime;

    /// <summary>The gold that a video pays. The revive itself still costs gold.</summary>
    public Amount? videoPay;
    public Sprite? grenadeIcon;
    public Widget? timeBack;
    public SceneObject? goBtnOk, goBtnCancel, goBtnVideo;

    /// <summary>The symbols of what a revive gives.</summary>
    public Transform? aid, grenade;

    /// <summary>Seconds to decide, and the width of the bar that shows them.</summary>
    public float timeAlive = 10, maxWid = 649;

    [Runtime] public int price;

    /// <summary>How often the question was asked, and how often the player has given up.</summary>
    [Runtime] public int reviveCounter, deadCound;

    /// <summary>Seconds left to decide.</summary>
    [Runtime] public float currTime;

    /// <summary>Whether the countdown runs.</summary>
    [Runtime] public bool isCheckAutoDie;

    /// <summary>Number of seconds at the end in which a clock ticks.</summary>
    const int TickingSeconds = 5;

    int shownSecond = -1;

    protected override void OnCreated()
    {
        if (Server.isReSpawnUsingGrenades)
            return;
        // Instead of the grenade, shows what every revive gives: some seconds of invulnerability.
        if (grenadeIcon != null)
            grenadeIcon.SpriteName = "HealthRestore";
        if (grenadeLb != null)
            grenadeLb.Text = QUtil.ParseString(TextId.InvulnerabilityAfterRevival, Server.respawnTimeImmortal);
    }

    protected override void OnFrame()
    {
        if (!isCheckAutoDie)
            return;
        currTime -= Clock.Delta;
        ShowTime();
        if (currTime <= 0)
            CancleClick();
    }

    void ShowTime()
    {
        if (timeBack != null)
            timeBack.Width = (int)(Math.Max(currTime, 0) / timeAlive * maxWid);
        int second = (int)MathF.Ceiling(Math.Max(currTime, 0));
        if (second == shownSecond)
            return;
        shownSecond = second;
        if (second is > 0 and <= TickingSeconds)
            SoundManager.instance.PlayAudio2D(EffectID.Clock);
        lbTime?.Text = QUtil.ParseString(TextId.TimeToRevive, second);
    }

    public void Show()
    {
        if (deadCound > 0)
            return;
        int? revivesLeft = Game.Mode.GetRevivesLeft(Battle);
        if (revivesLeft < 1)
        {
            Battle.PauseAllZombie();
            CancleClick();
            return;
        }
        if (lbRemaining != null)
            lbRemaining.Text = revivesLeft is { } times ? string.Format(QUtil.GetString(TextId.RevivesLeft), times) : "";
        price = Math.Min(Server.battleRespawnPrice + reviveCounter * Server.battleRespawnIncreaseDelta, Server.battleRespawnMax);
        reviveCounter++;
        CalculateRevive();
        (isCheckAutoDie, currTime) = (true, timeAlive);
        isNeedPauseZB = true;
        Battle.PauseAllZombie();
        Battle.CountPlayerBehit = 0;
        content.OrNull()?.SetActive(true);
        Game.isGameAskRevive = true;
        ArrangeButtons();
    }

    public void CalculateRevive()
    {
        if (priceSP != null)
            priceSP.Price = QUtil.GetStringFormatNum(price);
    }

    /// <summary>
    /// Arranges the buttons, of which there are three with a video. There is no grenade in the narrow street of China Town.
    /// </summary>
    void ArrangeButtons()
    {
        bool hasVideo = Game.Mode.OffersReviveVideo && HaveVideoForFreeRevive();
        goBtnVideo.OrNull()?.SetActive(hasVideo);
        videoPay?.Text = $"+{AdsManager.GoldPerVideo}";
        float side = hasVideo ? 206 : 120;
        SetX(goBtnOk, side);
        SetX(goBtnCancel, -side);
        bool hasGrenade = !Game.IsChinaTownMap();
        grenade.OrNull()?.SceneObject.SetActive(hasGrenade);
        if (aid != null)
            aid.LocalPosition = aid.LocalPosition with { X = hasGrenade ? -110 : 0 };
    }

    static void SetX(SceneObject? button, float x)
    {
        if (button != null)
            button.Transform.LocalPosition = new Vector3(x, -170, 0);
    }

    public bool HaveVideoForFreeRevive() =>
        AdsManager.instance.IsVideoAdsAvailable(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.RESPAWN) && !QSystem.isLowMemory();

    /// <summary>Runs the countdown, or stops it while another dialog is open.</summary>
    public void SetAutoDie(bool istrue) => isCheckAutoDie = istrue && Game.isGameAskRevive;

    /// <summary>Closes the question because the battle has ended without an answer.</summary>
    public void ClosePrompt()
    {
        isCheckAutoDie = isNeedPauseZB = false;
        Hide();
    }

    public void Hide()
    {
        content.OrNull()?.SetActive(false);
        Game.isGameAskRevive = false;
    }
}
