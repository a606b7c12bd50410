using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

public class GunKeyTests : PlayedGame
{
    /// <summary>Pressing the same key again must not change the gun back.</summary>
    [Fact]
    public void The_keys_1_and_2_take_the_first_and_the_second_gun()
    {
        Key[] keys = [Key.D1, Key.D2, Key.D1];
        List<int> taken = [], guns = [];
        float since = 0;
        Play(60 * 50, _ =>
        {
            if (!Input.MouseCaptured)
                return;
            if (guns.Count == 0)
                guns.AddRange(Record.equipedItems[DataPlayerDefault.Default_SlotEqui1], Record.equipedItems[DataPlayerDefault.Default_SlotEqui2]);
            since += Clock.Delta;
            if (since is > 2 and < 3)
                Mouse.Press(keys[taken.Count]);
            if (since < 6)
                return;
            since = 0;
            taken.Add(Game.player!.gun!.gunID);
            if (taken.Count == keys.Length)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = 3 });
        Assert.Equal([guns[0], guns[1], guns[0]], taken);
    }

    [Fact]
    public void The_last_of_these_keys_counts_if_both_are_pressed_during_a_grenade_throw()
    {
        Key[] keys = [Key.G, Key.D2, Key.D1];
        float[] seconds = [3, 3.2f, 3.4f];
        int pressed = 0, first = 0, last = 0;
        float since = 0;
        Play(60 * 50, _ =>
        {
            if (!Input.MouseCaptured)
                return;
            since += Clock.Delta;
            last = Game.player!.gun!.gunID;
            if (first == 0)
                first = last;
            if (pressed < keys.Length && since > seconds[pressed])
                Mouse.Press(keys[pressed++]);
            if (since > 8)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = 3 });
        Assert.Equal((keys.Length, first), (pressed, last));
    }
}
