using System.Numerics;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config;

public class ZombieSizeTests : IsolatedTest
{
    [Fact]
    public void Tough_zombies_are_larger()
    {
        var table = ConfigManager.instance.configZombie;
        Assert.Equal(new Vector3(1.1f), table.First(zombie => zombie.strLocalScale == "1.1;1.1;1.1").localScale);
        Assert.Equal(Vector3.One, table.First(zombie => zombie.strLocalScale == "1;1;1").localScale);
    }

    [Theory]
    [InlineData("1;1")]
    [InlineData("large")]
    public void An_invalid_size_throws(string cell) =>
        Assert.Throws<FormatException>(new ZombieRecord { strLocalScale = cell }.ParseData);
}
