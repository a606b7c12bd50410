using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

public class GunKeyTests : PlayTest
{
    /// <summary>Pressing the same key again must not change the gun back.</summary>
    [Fact]
    public void The_keys_1_and_2_select_the_first_and_the_second_gun()
    {
        Key[] keys = [Key.D1, Key.D2, Key.D1];
        List<int> selectedGuns = [], guns = [];
        float seconds = 0;
        Play(60 * 50, _ =>
        {
            if (!Input.MouseCaptured)
                return;
            if (guns.Count == 0)
                guns.AddRange(Record.equipedItems[DataPlayerDefault.Default_SlotEqui1], Record.equipedItems[DataPlayerDefault.Default_SlotEqui2]);
            seconds += Clock.Delta;
            if (seconds is > 2 and < 3)
                Mouse.Press(keys[selectedGuns.Count]);
            if (seconds < 6)
                return;
            seconds = 0;
            selectedGuns.Add(Game.player!.gun!.gunID);
            if (selectedGuns.Count == keys.Length)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = 3 });
        Assert.Equal([guns[0], guns[1], guns[0]], selectedGuns);
    }

    [Fact]
    public void The_last_of_these_keys_counts_if_both_are_pressed_during_a_grenade_throw()
    {
        Key[] keys = [Key.G, Key.D2, Key.D1];
        float[] pressTimes = [3, 3.2f, 3.4f];
        int pressed = 0, first = 0, last = 0;
        float seconds = 0;
        Play(60 * 50, _ =>
        {
            if (!Input.MouseCaptured)
                return;
            seconds += Clock.Delta;
            last = Game.player!.gun!.gunID;
            if (first == 0)
                first = last;
            if (pressed < keys.Length && seconds > pressTimes[pressed])
                Mouse.Press(keys[pressed++]);
            if (seconds > 8)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = 3 });
        Assert.Equal((keys.Length, first), (pressed, last));
    }
}
