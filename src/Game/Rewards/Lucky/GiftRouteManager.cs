using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Spawns gifts that fly along the routes of a battle. Inactive until a scene calls
/// <see cref="Init"/>, which no scene of the game does.
/// </summary>
public sealed partial class GiftRouteManager : SingletonMono<GiftRouteManager>
{
    enum eState { Nomal, Stop, Start }

    /// <summary>Seconds that are subtracted from the gifts' time when a clock is shot down.</summary>
    const float ClockSeconds = 5;

    const string Source = "lucky gift";

    public SpawnPool giftPool;

    /// <summary>Templates, indexed by <see cref="eLuckyGift"/>.</summary>
    public SceneObject?[] itemPrefabs = [];

    /// <summary>Effects at the position of an opened gift, indexed by <see cref="eTypeGiftReward"/>.</summary>
    public string[] strEffects = [];

    /// <summary>Seconds for which all gifts are stopped.</summary>
    public float timeStop = 3;

    readonly Dictionary<int, RouteInfo> routeInfo = [];
    QRoute[] routes = [];
    eState currentState;
    float currentTimeStop;

    protected override void OnFrame()
    {
        switch (currentState)
        {
            case eState.Start:
                StartAll();
                BattleScreen?.CountingTimeGift = true;
                currentState = eState.Nomal;
                break;
            case eState.Nomal:
                SpawnGifts();
                break;
            case eState.Stop:
                UpdateStop();
                break;
        }
    }

    void SpawnGifts()
    {
        foreach (var (index, route) in routeInfo)
        {
            if (!route.IsDue(Clock.Delta))
                continue;
            CreateGift(index, route.Speed, QSystem.random.Next(0, 100) switch
            {
                <= 33 => eLuckyGift.SlowDownGift,
                <= 66 => eLuckyGift.PlusTime,
                _ => eLuckyGift.Gift,
            }, Vector3.Zero);
            route.UpdateSpawn();
        }
    }

    void UpdateStop()
    {
        if (currentTimeStop == 0)
        {
            StopAll();
            BattleScreen?.CountingTimeGift = false;
        }
        currentTimeStop += Clock.Delta;
        if (currentTimeStop < timeStop)
            return;
        (currentTimeStop, currentState) = (0, eState.Start);
    }

    public void CreateGift(int index, float speed, eLuckyGift value, Vector3 pos)
    {
        if (index >= routes.Length)
            return;
        float yaw = QSystem.random.Next(0, 360) * MathF.PI / 180;
        SpawnItem((int)value, pos, Quaternion.CreateFromYawPitchRoll(yaw, 0, 0))?.GetComponent<LuckyGiftController>()?.Init(speed, routes[index]);
    }

    public SceneObject? SpawnItem(int index, Vector3 position, Quaternion quaternion) =>
        itemPrefabs.ElementAtOrDefault(index) is { } template ? giftPool.Spawn(template, position, quaternion) : null;

    public void Despawn(SceneObject gift) => giftPool.Despawn(gift);

    /// <summary>Stops all gifts for a while. Called when a gift with this effect was shot down.</summary>
    public void Stop() => (currentState, currentTimeStop) = (eState.Stop, 0);

    public void StopAll() => ForEachGift(static gift => gift.Stop());

    public void StartAll() => ForEachGift(static gift => gift.Move());

    void ForEachGift(Action<LuckyGiftController> action)
    {
        foreach (var gift in giftPool.Spawned)
            if (gift.GetComponent<LuckyGiftController>() is { } controller)
                action(controller);
    }

    /// <summary>Called when a gift was opened.</summary>
    public void DestroyEnvironment(SceneObject gift, eLuckyGift luckyGift)
    {
        SoundManager.instance.PlayAudio2D(EffectID.GetGift);
        switch (luckyGift)
        {
            case eLuckyGift.PlusTime:
                BattleScreen?.PlusTimeGift(ClockSeconds);
                break;
            case eLuckyGift.SlowDownGift:
                Stop();
                break;
            default:
                Pay(gift.Transform.Position);
                break;
        }
        Despawn(gift);
    }

    void Pay(Vector3 position)
    {
        if (Tables.configGiftRouteReward?.GetRadomReward() is not { } row)
            return;
        Reward? reward = row.typeGiftReward switch
        {
            eTypeGiftReward.GameMoney => new Reward(RewardKind.Cash, row.value),
            eTypeGiftReward.PayMoney => new Reward(RewardKind.Gold, row.value),
            eTypeGiftReward.Grenades => new Reward(RewardKind.Grenades, row.value),
            eTypeGiftReward.AidKit => new Reward(RewardKind.AidKits, row.value),
            _ => null,
        };
        if (reward is not { } paid)
            return;
        Game.Grant(paid, Source);
        if (paid.Kind is RewardKind.Cash or RewardKind.Gold)
            Game.trackingManager.OrNull()?.LogGA_Received(paid, TrackingManager.GAGameLocation.BATTLE);
        if (strEffects.ElementAtOrDefault((int)row.typeGiftReward) is { Length: > 0 } effect)
            EffectPoolManager.instance.SpawnEff(effect, position);
    }
}
