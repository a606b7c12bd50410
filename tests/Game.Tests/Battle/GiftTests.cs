using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

public class GiftTests : BattleTest
{
    [Fact]
    public void The_widget_of_a_gift_fades_for_a_second_and_pays_two_later()
    {
        StartBattle();
        var controller = new SceneObject("Gifts").AddComponent<GiftController>();
        controller.gift = new SceneObject("Gift").AddComponent<Gift>();
        GuiManager.instance.giftController = controller;
        var widget = new SceneObject("Widget").AddComponent<Label>();
        var fading = widget.AddComponent<AutoDestroy>();
        (fading.etype, fading.GiftRewardRecord) =
            (AutoDestroy.eType.Gift, new ConfigGiftRewardRecord { typeGiftReward = eTypeGiftReward.PayMoney, value = 25 });
        RunFor(0.5f);
        Assert.Equal(1, widget.Alpha);
        fading.Enable(Vector3.UnitX);
        RunFor(0.5f);
        Assert.InRange(widget.Alpha, 0.4f, 0.6f);
        RunFor(0.52f);
        widget.SceneObject.SetActive(false);
        Assert.Equal(0, Gold());
        RunFor(2.1f);
        Assert.Equal(25, Gold());
    }

    [Fact]
    public void Gifts_are_shown_one_by_one_newest_first_with_their_amount()
    {
        StartBattle();
        var screen = Resources.Template("Prefab/UI/Battle/Gift")!.Create(GuiManager.instance._UIcamera);
        var gifts = screen.GetComponent<Gift>()!;
        GuiManager.instance.giftController = new SceneObject("Gifts").AddComponent<GiftController>();
        GuiManager.instance.giftController.gift = gifts;
        foreach (ushort amount in (ushort[])[10, 15])
            gifts.CreateGift(new ConfigGiftRewardRecord { typeGiftReward = eTypeGiftReward.PayMoney, value = amount }, Vector3.UnitZ, isForced: false);
        RunFor(0.06f);
        var shown = gifts.giftPool!.Spawned;
        Assert.Equal(15, Assert.Single(shown).GetComponent<AutoDestroy>()!.GiftRewardRecord!.value);
        RunFor(0.3f);
        Assert.Equal(2, shown.Count);
        RunFor(2.8f);
        Assert.Equal(("+ 15", 15), (Text(), Gold()));
        RunFor(0.3f);
        Assert.Equal(25, Gold());
        RunFor(1.1f);
        Assert.Empty(gifts.giftPool.Spawned);
        gifts.GetGift(new ConfigGiftRewardRecord { typeGiftReward = eTypeGiftReward.CrossbowArrow, value = 3 }, Vector3.UnitZ);
        Assert.Equal(("+ 3", 1), (Text(), Battle.totalReward!.Count));

        // One gift is flying and one is queued: the end of the battle pays both, but only once.
        for (int i = 0; i < 2; i++)
            gifts.CreateGift(new ConfigGiftRewardRecord { typeGiftReward = eTypeGiftReward.PayMoney, value = 5 }, Vector3.UnitZ, isForced: false);
        RunFor(0.1f);
        gifts.PayRemainingGifts();
        Assert.Equal(35, Gold());
        RunFor(4);
        Assert.Equal(35, Gold());

        string Text() => Assert.Single(gifts.giftPool.Spawned).GetComponent<Text3D>()!.label.Text;
    }

    int Gold() => Battle.totalReward!.Where(static reward => reward.typeGift == eTypeLuckyGift.PayMoney).Sum(static reward => reward.number);
}
