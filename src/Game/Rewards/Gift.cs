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
    /// <summary>Seconds between two gifts, and between the end of a gift's widget and the payment.</summary>
    const float BetweenTwo = 0.3f, BeforePay = 2;

    /// <summary>Indices of the pictures beside a text.</summary>
    const int BossScore = 5, FirstOfCrossbow = 9, CrossbowForms = 4;

    /// <summary>The object pool of widgets and texts, and their templates, indexed by <see cref="eGift"/>.</summary>
    public SpawnPool? giftPool;
    public SceneObject?[] itemPrefabs = [];

    /// <summary>Effect at the position of a gift, in the colour of its contents.</summary>
    public string effect = "";

    readonly Stack<(ConfigGiftRewardRecord Reward, Vector3 Place)> waiting = [];

    /// <summary>Gifts whose widget has faded, and which are about to be paid.</summary>
    readonly List<ConfigGiftRewardRecord> coming = [];
    float timeStack;

    public void CreateGift(ConfigGiftRewardRecord reward, Vector3 position, bool forceOnGround) =>
        CreateGiftReward(reward, Game.Mode.HasGround ? OnGround(position, forceOnGround) : position);

    /// <summary>Adds a gift to those that are still to be shown.</summary>
    void CreateGiftReward(ConfigGiftRewardRecord reward, Vector3 place)
    {
        waiting.Push((reward, place));
        PlayerActions.GiftFound(reward);
    }

    static Vector3 OnGround(Vector3 place, bool isForced)
    {
        if (Physics.Ray(place + Vector3.UnitY, -Vector3.UnitY, out var hit))
            place = hit.Point;
        else
            isForced = true;
        return isForced ? place with { Y = 0 } : place;
    }

    protected override void OnFrame()
    {
        timeStack = waiting.Count > 0 ? timeStack - Clock.Delta : 0;
        if (timeStack > 0 || !waiting.TryPop(out var next))
            return;
        timeStack = BetweenTwo;
        CreateGiftText(next.Reward, next.Place);
    }

    void CreateGiftText(ConfigGiftRewardRecord reward, Vector3 place)
    {
        if (effect != "" && LooksOf(reward.typeGiftReward) is var (colour, _))
            EffectPoolManager.instance.SpawnEff(effect, place)?.GetComponent<Effect>()?.Tint = colour;
        if (SpawnItem((int)eGift.GiftText, Screens.AimPoint, Quaternion.Identity)?.GetComponent<AutoDestroy>() is not { } widget)
            return;
        widget.GiftRewardRecord = reward;
        widget.GetComponent<EventItemDropController>()?.Init(reward.typeGiftReward == eTypeGiftReward.Event ? Screens.ItemExchange?.iconEventTex : null);
        widget.Enable(place);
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
        coming.Add(reward);
        StartRoutine(PayLater(reward, position));
    }

    IEnumerator<Wait> PayLater(ConfigGiftRewardRecord reward, Vector3 position)
    {
        yield return Wait.Seconds(BeforePay);
        if (coming.Remove(reward))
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
        foreach (var reward in coming)
            Pay(reward);
        waiting.Clear();
        coming.Clear();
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
        int amount = AmountOf(reward);
        if (LooksOf(reward.typeGiftReward) is var (colour, picture))
            ShowText($"+ {(reward.typeGiftReward == eTypeGiftReward.GameMoney ? Game.Mode.GetPaidCash(amount) : amount)}", position, colour, picture);
        Pay(reward);
    }

    static int AmountOf(ConfigGiftRewardRecord reward) =>
        reward.typeGiftReward == eTypeGiftReward.GameMoney ? reward.value * Game.CashFactor : reward.value;

    static void Pay(ConfigGiftRewardRecord reward)
    {
        var paid = reward.typeGiftReward switch
        {
            eTypeGiftReward.GameMoney => Of(eTypeLuckyGift.GameMoney),
            eTypeGiftReward.PayMoney => Of(eTypeLuckyGift.PayMoney),
            eTypeGiftReward.Grenades => Of(eTypeLuckyGift.Consumable),
            eTypeGiftReward.AidKit => Of(eTypeLuckyGift.Consumable, 1),
            eTypeGiftReward.Event => Of(eTypeLuckyGift.Event),
            eTypeGiftReward.CrossbowPiece => Of(eTypeLuckyGift.CrossbowPiece),
            _ => null,                              // arrows are already on the gun
        };
        if (paid == null)
            return;
        Battle.AddTotalReward(paid);
        Battle.AddItemDrop(new ConfigLuckyMissionGiftRecord(paid));
        if (reward.typeGiftReward == eTypeGiftReward.GameMoney)
            Game.trackingManager.OrNull()?.LogGA_SourceCash(AmountOf(reward), TrackingManager.GAGameLocation.BATTLE);
        else if (reward.typeGiftReward == eTypeGiftReward.PayMoney)
            Game.trackingManager.OrNull()?.LogGA_SourceGold(reward.value, TrackingManager.GAGameLocation.BATTLE);
        SoundManager.instance.PlayAudio2D(EffectID.Coins);
        Trace.Event("gift", $"kind={reward.typeGiftReward} amount={reward.value}");

        ConfigLuckyMissionGiftRecord Of(eTypeLuckyGift kind, byte which = 0) => new() { typeGift = kind, value = which, number = AmountOf(reward) };
    }

    /// <summary>Returns the colour of a gift and the index of its picture; null for boosts, which battles do not pay.</summary>
    static (Color Colour, int Picture)? LooksOf(eTypeGiftReward kind) => kind switch
    {
        eTypeGiftReward.GameMoney => (Ink.Cash, 0),
        eTypeGiftReward.PayMoney => (Ink.Gold, 1),
        eTypeGiftReward.Grenades => (Ink.Armour, 2),
        eTypeGiftReward.AidKit => (Ink.Blood, 3),
        eTypeGiftReward.Event => (EventStatics.FULL_UI ? EventStatics.eventItemEffectColor1 : Ink.Bone, 4),
        eTypeGiftReward.CrossbowPiece => (Ink.Bone, 7),
        eTypeGiftReward.CrossbowArrow => (Ink.Bone, 8),
        _ => null,
    };

    public void ShowTextFrankensteinScore(Vector3 position, int score) => ShowScore(score, position, BossScore);

    /// <summary>Each form of the event has its own picture.</summary>
    public void ShowTextCrossbowScore(Vector3 position, int score)
    {
        if (EventGunTrial.curminieventinfo?.form is >= 1 and <= CrossbowForms and var form)
            ShowScore(score, position, FirstOfCrossbow + form - 1);
    }

    void ShowScore(int score, Vector3 position, int picture) =>
        ShowText("+" + score.ToString(CultureInfo.InvariantCulture), position, Ink.Bone, picture);

    void ShowText(string text, Vector3 position, Color colour, int picture)
    {
        if (SpawnItem((int)eGift.GiftText3D, position, Quaternion.Identity)?.GetComponent<Text3D>() is not { } shown)
            return;
        shown.gift = this;
        shown.Init(text, position, colour, picture);
    }
}
