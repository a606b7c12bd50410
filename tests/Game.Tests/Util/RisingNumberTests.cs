using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Util;

/// <summary>Tests the numbers that rise when the player gains or spends something.</summary>
public class RisingNumberTests : GameTest
{
    readonly EffectPoolManager effects;
    readonly SceneObject anchor = new("Money");

    public RisingNumberTests()
    {
        GuiManager.instance._UIcamera = new SceneObject("Screen").Transform;
        effects = new SceneObject("Effects").AddComponent<EffectPoolManager>();
        anchor.Transform.Position = new(1, 2, 3);
        new SceneObject("Changes").AddComponent<TextChangeEff>().goCen = anchor;
        RunFor(2 * FrameSeconds);
    }

    List<TextChangeEff> VisibleNumbers => [.. effects.pool!.Spawned.Select(static number => number.GetComponent<TextChangeEff>()!)];

    public static TheoryData<Action<QSystem>, string, string?> Changes => new()
    {
        { static game => game.AddGameMoney(1500, 0), "+1,500", null },
        { static game => game.AddPayMoney(-3), "-3", null },
        { static game => game.UpdateGrenades(2, invi: false), "+2", "ItemGra" },
        { static game => game.AddBoostItems(BoostItems.DoubleXP, 1, invi: false), "+1", "DoubleExp" },
        { static game => game.AddBoostItems(BoostItems.NeverRepair, 1, invi: false), "", "NeverRepair" },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void A_change_shows_its_amount_and_icon(Action<QSystem> change, string text, string? sprite)
    {
        Game.payMoney = 10;
        change(Game);
        RunFor(FrameSeconds);
        Assert.Empty(VisibleNumbers);
        RunFor(2 * FrameSeconds);
        var number = Assert.Single(VisibleNumbers);
        Assert.Equal(text, number.textlb!.Text);
        Assert.Equal(sprite != null, number.iconBoost!.SceneObject.ActiveSelf);
        if (sprite != null)
            Assert.Equal(sprite, number.iconBoost.SpriteName);
    }

    [Fact]
    public void Numbers_of_one_frame_rise_one_after_another_from_the_requested_position()
    {
        (TextChangeEff.isShowAtPos, TextChangeEff.posShow) = (true, new Vector3(7, 8, 9));
        Game.AddPayMoney(5);
        Game.AddPayMoney(6);
        Game.AddPayMoney(0);
        RunFor(3 * FrameSeconds);
        var first = Assert.Single(VisibleNumbers).Transform.Position;
        Assert.Equal((7, 3), (first.X, first.Z));
        RunFor(10 * FrameSeconds);
        Assert.Single(VisibleNumbers);
        RunFor(5 * FrameSeconds);
        Assert.Equal(["+5", "+6"], VisibleNumbers.Select(static number => number.textlb!.Text));
        Assert.Equal(1, VisibleNumbers[1].Transform.Position.X);
    }
}
