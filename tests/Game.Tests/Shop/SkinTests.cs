using QProject;
using Xunit;
using static QProject.GunSkinManager.SkinSaleStatus;

namespace Morvane.Game.Tests;

public class SkinTests : GameTest
{
    [Theory]
    [InlineData("5;2;1:0:2:10:", "5;2;1:0:2:10:")]
    [InlineData("5;0;", "5;0;")]
    [InlineData("5;2;1:3:2", "5;2;1:3:")]
    [InlineData(" 5;-2;1:3:1:4:;9", "5;-2;1:4:")]
    public void A_skin_record_is_written_as_it_was_read(string text, string written) =>
        Assert.Equal(written, SkinData.Parse(text).ToString());

    [Theory]
    [InlineData("5;0")]
    [InlineData("5;x;")]
    [InlineData("5;0;1:99999999999:")]
    public void An_invalid_skin_record_throws(string text) =>
        Assert.ThrowsAny<Exception>(() => SkinData.Parse(text));

    [Fact]
    public void A_skin_is_usable_once_all_its_pieces_are_collected()
    {
        var skin = ConfigManager.instance.configItemSkin.records.First(skin => skin.index > 0 && skin.numOfPart > 1);
        var skins = Record.gunSkinData[skin.picName];
        skins.AddPart(skin.index, skin.numOfPart - 1);
        skins.AddPart(99, 1000);
        Assert.True(skins.IsEnable(0) && !skins.IsEnable(skin.index) && !skins.IsEnable(99));
        skins.AddPart(skin.index, 1);
        Assert.True(skins.IsEnable(skin.index));

        var manager = GunSkinManager.instance;
        Assert.Equal(skin.picName, manager.GetSpriteName(skin.picName, -1));
        skins.CurrentIndex = skin.index;
        Assert.Equal($"{skin.picName}_{skin.index}", manager.GetSpriteName(skin.picName, -1));
        Assert.Equal(skin.picName, manager.GetSpriteName(skin.picName, 0));
        Assert.Equal(skin.nameID, manager.GetNameID(skins.GunID, skin.index));
    }

    [Theory]
    [InlineData("A", "", "", "", Available)]
    [InlineData("A", "", "", "1/2/2026 00:00", WaitingForAvailable)]
    [InlineData("C", "", "", "", Comingsoon)]
    [InlineData("E", "1/2/2026 00:00", "1/3/2026 00:00", "", NextEvent)]
    [InlineData("E", "1/12/2025 00:00", "1/3/2026 00:00", "", InEvent)]
    [InlineData("E", "1/11/2025 00:00", "1/12/2025 00:00", "", Available)]
    [InlineData("X", "", "", "", NA)]
    public void The_status_of_a_skin_sale_depends_on_its_dates(
        string group, string start, string end, string available, GunSkinManager.SkinSaleStatus status)
    {
        var offer = new SkinForSaleRecord
        {
            picName = "MP5", skinIndex = 1, group = group,
            strtimestart = start, strtimeend = end, strtimeforavailable = available,
        };
        offer.ParseData();
        Assert.Equal(status, offer.SellStatus);
        Record.gunSkinData["MP5"].SetPart(1, 10_000);
        Assert.Equal(UserOwned, offer.SellStatus);
    }
}
