using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests the gifts that fly through a battle.</summary>
public class LuckyGiftTests : BattleRun
{
    [Fact]
    public void A_clock_gift_that_is_shot_stops_the_other_gifts_for_its_duration()
    {
        Begin();
        var place = new SceneObject("Gifts");
        var line = new SceneObject("Route", place.Transform);
        line.AddComponent<Spline>().Points = [Vector3.Zero, new(0, 0, 10), new(0, 0, 20), new(0, 0, 30)];
        line.AddComponent<QRoute>();
        var manager = place.AddComponent<GiftRouteManager>();
        manager.giftPool = place.AddComponent<SpawnPool>();
        manager.itemPrefabs = [Template("LuckyGift"), Template("LuckySlow")];
        manager.Init();
        manager.CreateGift(0, 2, eLuckyGift.Gift, Vector3.Zero);
        manager.CreateGift(0, 2, eLuckyGift.SlowDownGift, Vector3.Zero);
        manager.CreateGift(1, 2, eLuckyGift.Gift, Vector3.Zero);
        Assert.Equal(2, manager.giftPool.Spawned.Count);
        var gift = manager.giftPool.Spawned[0].GetComponent<LuckyGiftController>()!;
        var clock = manager.giftPool.Spawned[1].GetComponent<LuckyGiftController>()!;

        Pass(1);
        Assert.InRange(gift.Transform.Position.Z, 1.5f, 2.5f);
        clock.BeHit(Vector3.Zero, default);
        Pass(0.1f);
        var held = gift.Transform.Position;
        Pass(manager.timeStop - 0.5f);
        Assert.Equal(held, gift.Transform.Position);
        Pass(1);
        Assert.True(gift.Transform.Position.Z > held.Z);

        gift.BeHit(Vector3.Zero, default);
        Assert.NotEqual(LuckyGiftController.eState.Destroy, gift.currentState);
        gift.BeHit(Vector3.Zero, default);
        Pass(0.1f);
        Assert.Empty(manager.giftPool.Spawned);
    }

    static SceneObject Template(string name) => Resources.Template("Prefab/Item/" + name)!.Create();
}
