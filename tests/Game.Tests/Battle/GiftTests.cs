using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

public class GiftTests : BattleRun
{
    [Fact]
    public void The_widget_of_a_gift_fades_for_a_second_and_pays_two_later()
    {
        Begin();
        var controller = new SceneObject("Gifts").AddComponent<GiftController>();
        controller.gift = new SceneObject("Gift").AddComponent<Gift>();
        GuiManager.instance.giftController = controller;
        var widget = new SceneObject("Widget").AddComponent<Label>();
        var fading = widget.AddComponent<AutoDestroy>();
        (fading.etype, fading.GiftRewardRecord) = (AutoDestroy.eType.Gift, new ConfigGiftRewardRecord { typeGiftReward = eTypeGiftReward.PayMoney, value = 25 });
        Pass(0.5f);
        Assert.Equal(1, widget.Color.A);
        fading.Enable(Vector3.UnitX);
        Pass(0.5f);
        Assert.InRange(widget.Color.A, 0.4f, 0.6f);
        Pass(0.52f);
        widget.SceneObject.SetActive(false);
        Assert.Equal(0, Gold());
        Pass(2.1f);
        Assert.Equal(25, Gold());
    }

    int Gold() => Field.totalReward!.Where(static reward => reward.typeGift == eTypeLuckyGift.PayMoney).Sum(static reward => reward.number);
}
