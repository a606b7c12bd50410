using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests the gifts that fly through a battle.</summary>
public class LuckyGiftTests : BattleTest
{
    [Fact]
    public void A_clock_gift_that_is_shot_stops_the_other_gifts_for_its_duration()
    {
        StartBattle();
        var root = new SceneObject("Gifts");
        var route = new SceneObject("Route", root.Transform);
        route.AddComponent<Spline>().Points = [Vector3.Zero, new(0, 0, 10), new(0, 0, 20), new(0, 0, 30)];
        route.AddComponent<QRoute>();
        var manager = root.AddComponent<GiftRouteManager>();
        manager.giftPool = root.AddComponent<SpawnPool>();
        manager.itemPrefabs = [CreateFromTemplate("LuckyGift"), CreateFromTemplate("LuckySlow")];
        manager.Init();
        manager.CreateGift(0, 2, eLuckyGift.Gift, Vector3.Zero);
        manager.CreateGift(0, 2, eLuckyGift.SlowDownGift, Vector3.Zero);
        manager.CreateGift(1, 2, eLuckyGift.Gift, Vector3.Zero);
        Assert.Equal(2, manager.giftPool.Spawned.Count);
        var gift = manager.giftPool.Spawned[0].GetComponent<LuckyGiftController>()!;
        var clock = manager.giftPool.Spawned[1].GetComponent<LuckyGiftController>()!;

        RunFor(1);
        Assert.InRange(gift.Transform.Position.Z, 1.5f, 2.5f);
        clock.BeHit(Vector3.Zero, default);
        RunFor(0.1f);
        var stopPosition = gift.Transform.Position;
        RunFor(manager.timeStop - 0.5f);
        Assert.Equal(stopPosition, gift.Transform.Position);
        RunFor(1);
        Assert.True(gift.Transform.Position.Z > stopPosition.Z);

        gift.BeHit(Vector3.Zero, default);
        Assert.NotEqual(LuckyGiftController.eState.Destroy, gift.currentState);
        gift.BeHit(Vector3.Zero, default);
        RunFor(0.1f);
        Assert.Empty(manager.giftPool.Spawned);
    }

    static SceneObject CreateFromTemplate(string name) => Resources.Template("Prefab/Item/" + name)!.Create();
}
