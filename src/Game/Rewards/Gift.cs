using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Gifts that zombies drop. An effect shows where the zombie died, and a widget flies up at the crosshair. Gifts are shown
/// one after another, the newest first. Then each is paid, and a text in the scene shows the amount.
/// </summary>
public sealed partial class Gift : Component
{
    /// <summary>Seconds between two gifts.</summary>
    const float IntervalSeconds = 0.3f;

    /// <summary>Seconds from the end of a gift's widget to the payment.</summary>
    const float PayDelaySeconds = 2;

    /// <summary>Indices of the pictures beside a text.</summary>
    const int BossScoreIcon = 5, FirstCrossbowIcon = 9, CrossbowForms = 4;

    /// <summary>The object pool of widgets and texts.</summary>
    public SpawnPool? giftPool;

    /// <summary>Templates of the widgets and texts, indexed by <see cref="eGift"/>.</summary>
    public SceneObject?[] itemPrefabs = [];

    /// <summary>Effect at the position of a gift, in the colour of its contents.</summary>
    public string effect = "";

    /// <summary>Sparks that are added to the effect for an event's token, in the event's other two colours.</summary>
    public string tokenEffect = "";

    readonly Stack<(ConfigGiftRewardRecord Reward, Vector3 Position)> waiting = [];

    /// <summary>Gifts whose widget has faded, and which are about to be paid.</summary>
    readonly List<ConfigGiftRewardRecord> unpaidGifts = [];

    /// <summary>Seconds until the next gift is shown.</summary>
    float timeStack;

    public void CreateGift(ConfigGiftRewardRecord reward, Vector3 position, bool isForced) =>
        CreateGiftReward(reward, Game.Mode.HasGround ? GetGroundPosition(position, isForced) : position);

    /// <summary>Adds a gift to those that are still to be shown.</summary>
    void CreateGiftReward(ConfigGiftRewardRecord reward, Vector3 position)
    {
        waiting.Push((reward, position));
        PlayerActions.GiftFound(reward);
    }

    static Vector3 GetGroundPosition(Vector3 position, bool isForced)
    {
        if (Physics.Raycast(position + Vector3.UnitY, -Vector3.UnitY, out var hit))
            position = hit.Point;
        else
            isForced = true;
        return isForced ? position with { Y = 0 } : position;
    }

    protected override void OnFrame()
    {
        timeStack = waiting.Count > 0 ? timeStack - Clock.Delta : 0;
        if (timeStack > 0 || !waiting.TryPop(out var next))
            return;
        timeStack = IntervalSeconds;
        CreateGiftText(next.Reward, next.Position);
    }

    void CreateGiftText(ConfigGiftRewardRecord reward, Vector3 position)
    {
        if (GetAppearance(reward.typeGiftReward) is var (colour, _))
            ShowEffect(effect, position, colour);
        if (reward.typeGiftReward == eTypeGiftReward.Event && EventStatics.FULL_UI)
        {
            ShowEffect(tokenEffect, position, EventStatics.eventItemEffectColor2);
            ShowEffect(tokenEffect, position, EventStatics.eventItemEffectColor3);
        }
        if (SpawnItem((int)eGift.GiftText, Screens.AimPoint, Quaternion.Identity)?.GetComponent<AutoDestroy>() is not { } widget)
            return;
        widget.GiftRewardRecord = reward;
        widget.GetComponent<EventItemDropController>()?.Init(reward.typeGiftReward == eTypeGiftReward.Event ? Screens.ItemExchange?.iconEventTex : null);
        widget.Enable(position);
    }

    static void ShowEffect(string path, Vector3 position, Color colour)
    {
        if (path != "")
            EffectPoolManager.instance.SpawnEff(path, position)?.GetComponent<Effect>()?.Tint = colour;
    }

    public SceneObject? SpawnItem(int index, Vector3 position, Quaternion quaternion) =>
        index < itemPrefabs.Length && itemPrefabs[index] is { } template ? giftPool.OrNull()?.Spawn(template, position, quaternion) : null;

    public void Despawn(SceneObject item) => giftPool.OrNull()?.Despawn(item);

    /// <summary>Called when the widget of a gift has faded.</summary>
    public void GetRewardFormGift(SceneObject widget, Vector3 position)
    {
        var reward = widget.GetComponent<AutoDestroy>()?.GiftRewardRecord;
        Despawn(widget);
        if (reward == null)
            return;
        unpaidGifts.Add(reward);
        StartRoutine(PayLater(reward, position));
    }

    IEnumerator<Wait> PayLater(ConfigGiftRewardRecord reward, Vector3 position)
    {
        yield return Wait.Seconds(PayDelaySeconds);
        if (unpaidGifts.Remove(reward))
            GetGift(reward, position);
    }

    /// <summary>
    /// Called when the battle has ended. Pays all gifts that are still waiting, so
    /// that those of the last zombies count, too.
    /// </summary>
    public void PayRemainingGifts()
    {
        foreach (var (reward, _) in waiting)
            Pay(reward);
        foreach (var reward in unpaidGifts)
            Pay(reward);
        waiting.Clear();
        unpaidGifts.Clear();
        var shown = giftPool.OrNull()?.Spawned ?? [];
        for (int i = shown.Count - 1; i >= 0; i--)
            if (shown[i].GetComponent<AutoDestroy>()?.GiftRewardRecord is { } reward)
            {
                Pay(reward);
                Despawn(shown[i]);
            }
    }

    /// <summary>Pays a gift at once, and shows the amount. Gifts that battles do not pay are ignored.</summary>
    public void GetGift(ConfigGiftRewardRecord reward, Vector3 position)
    {
        int amount = GetAmount(reward);
        if (GetAppearance(reward.typeGiftReward) is var (colour, icon))
            ShowText($"+ {(reward.typeGiftReward == eTypeGiftReward.GameMoney ? Game.Mode.GetPaidCash(amount) : amount)}", position, colour, icon);
        Pay(reward);
    }

    static int GetAmount(ConfigGiftRewardRecord reward) =>
        reward.typeGiftReward == eTypeGiftReward.GameMoney ? reward.value * Game.CashFactor : reward.value;

    static void Pay(ConfigGiftRewardRecord reward)
    {
        var paid = reward.typeGiftReward switch
        {
            eTypeGiftReward.GameMoney => CreateReward(eTypeLuckyGift.GameMoney),
            eTypeGiftReward.PayMoney => CreateReward(eTypeLuckyGift.PayMoney),
            eTypeGiftReward.Grenades => CreateReward(eTypeLuckyGift.Consumable),
            eTypeGiftReward.AidKit => CreateReward(eTypeLuckyGift.Consumable, 1),
            eTypeGiftReward.Event => CreateReward(eTypeLuckyGift.Event),
            eTypeGiftReward.CrossbowPiece => CreateReward(eTypeLuckyGift.CrossbowPiece),
            _ => null,                              // arrows are already on the gun
        };
        if (paid == null)
            return;
        Battle.AddTotalReward(paid);
        Battle.AddItemDrop(new ConfigLuckyMissionGiftRecord(paid));
        if (reward.typeGiftReward == eTypeGiftReward.GameMoney)
            Game.trackingManager.OrNull()?.LogGA_SourceCash(GetAmount(reward), TrackingManager.GAGameLocation.BATTLE);
        else if (reward.typeGiftReward == eTypeGiftReward.PayMoney)
            Game.trackingManager.OrNull()?.LogGA_SourceGold(reward.value, TrackingManager.GAGameLocation.BATTLE);
        SoundManager.instance.PlayAudio2D(EffectID.Coins);
        Trace.Event("gift", $"kind={reward.typeGiftReward} amount={reward.value}");

        ConfigLuckyMissionGiftRecord CreateReward(eTypeLuckyGift kind, byte value = 0) => new() { typeGift = kind, value = value, number = GetAmount(reward) };
    }

    /// <summary>Returns the colour of a gift and the index of its picture; null for boosts, which battles do not pay.</summary>
    static (Color Colour, int Icon)? GetAppearance(eTypeGiftReward kind) => kind switch
    {
        eTypeGiftReward.GameMoney => (Palette.Cash, 0),
        eTypeGiftReward.PayMoney => (Palette.Gold, 1),
        eTypeGiftReward.Grenades => (Palette.Armour, 2),
        eTypeGiftReward.AidKit => (Palette.Blood, 3),
        eTypeGiftReward.Event => (EventStatics.FULL_UI ? EventStatics.eventItemEffectColor1 : Palette.Bone, 4),
        eTypeGiftReward.CrossbowPiece => (Palette.Bone, 7),
        eTypeGiftReward.CrossbowArrow => (Palette.Bone, 8),
        _ => null,
    };

    public void ShowTextFrankensteinScore(Vector3 position, int score) => ShowScore(score, position, BossScoreIcon);

    /// <summary>Shows the score of a hit in the crossbow trial. Each form of the event has its own picture.</summary>
    public void ShowTextCrossbowScore(Vector3 position, int score)
    {
        if (EventGunTrial.curminieventinfo?.form is >= 1 and <= CrossbowForms and var form)
            ShowScore(score, position, FirstCrossbowIcon + form - 1);
    }

    void ShowScore(int score, Vector3 position, int icon) =>
        ShowText("+" + score.ToString(CultureInfo.InvariantCulture), position, Palette.Bone, icon);

    void ShowText(string text, Vector3 position, Color colour, int icon)
    {
        if (SpawnItem((int)eGift.GiftText3D, position, Quaternion.Identity)?.GetComponent<Text3D>() is not { } shown)
            return;
        shown.gift = this;
        shown.Init(text, position, colour, icon);
    }
}
