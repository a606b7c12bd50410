using GFramework;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Util;

public class TextToolTests : IsolatedTest
{
    [Fact]
    public void Lists_numbers_and_texts_are_converted_for_saves_and_stores()
    {
        Assert.Equal("a;b;", QUtil.List2String(["a", "b"]));
        Assert.Equal(["a", "b"], QUtil.String2List(";a;;b;"));
        Assert.Equal([1, 2, 3, 4], QUtil.IntToBytes(0x01020304));
        Assert.Equal("Zoë", QUtil.GetBase64Decode(QUtil.GetBase64Encode("Zoë")));
        Assert.Equal("gold.5;cash.1;", QUtil.makePurchaseSkuSimple("r.undead.gold.5;other.gold;r.undead.cash.1"));
        Assert.Equal("signed", QUtil.GetSignatureFromReceipt("""{"Store":"s","Payload":"{\"json\":\"{}\",\"signature\":\"signed\"}"}"""));
        Assert.All(["""{"Store":"s"}""", """{"Payload":"none"}""", "[]", "torn {", ""], static receipt => Assert.Null(QUtil.GetSignatureFromReceipt(receipt)));
        Assert.Equal("AK47_effect_Gold", QUtil.ConvertSkinNameToEffectName("AK47_Gold"));
        Assert.Equal(5f, Utils.ParseStringToValue(typeof(float), "5.0"));
        Assert.True(Utils.ParseAsBool(" 1 "));
        Assert.False(Utils.ParseAsBool("yes"));
    }

    [Theory]
    [InlineData(0, 0), InlineData(0.25f, 0.5f), InlineData(0.5f, 1), InlineData(0.75f, 0.5f), InlineData(1, 0)]
    public void The_ping_pong_ease_is_symmetric(float time, float value) => Assert.Equal(value, QUtil.easeInOutQuadPingPong(time), 5);

    [Theory]
    [InlineData(0), InlineData(-1.5707964f), InlineData(7), InlineData(-100)]
    public void Sines_from_the_table_are_accurate_to_a_tenth_of_a_degree(float radians)
    {
        Assert.Equal(MathF.Sin(radians), SinCosTable.Sin(radians), 0.002);
        Assert.Equal(MathF.Cos(radians), SinCosTable.Cos(radians), 0.002);
    }

    [Fact]
    public void Objects_are_found_by_a_part_of_their_name_and_return_their_path()
    {
        var root = new SceneObject("Root");
        var arm = new SceneObject("Arm", root.Transform);
        var hand = new SceneObject("Hand_1", arm.Transform);
        new SceneObject("hand_2", root.Transform);
        Assert.Equal(hand.Transform, Utils.FindChildByName(root.Transform, "Hand", StringMatchOptions.StartWith));
        Assert.Equal(2, Utils.FindChildrenByName(root.Transform, "HAND", StringMatchOptions.StartWith | StringMatchOptions.IgnoreCase).Count);
        Assert.Equal("Arm/Hand_1", Utils.GetGameObjectRelativeName(hand, root));
        Assert.Equal("/Root/Arm/Hand_1", Utils.GetGameObjectRelativeName(hand, null));
    }
}
