using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

public class RageTests : PlayTest
{
    [Fact]
    public void A_rage_started_before_the_first_zombie_waits_for_it()
    {
        float secondsSinceRequest = 0, rageSeconds = 0;
        Play(60 * 50, _ =>
        {
            if (!Gameplay.IsInstanceValid() || !Game.isGameStarted || CutSceneManager.isPlayingCutScene)
                return;
            if (secondsSinceRequest == 0)
                Screens.mainUIController!.mainUIEvent!.BtnPowOnClick();
            secondsSinceRequest += Clock.Delta;
            if (Game.player!.IsPow() && Gameplay.instance.target?.zombieBase?.isBehindWall() == false)
                rageSeconds += Clock.Delta;
            if (secondsSinceRequest > 30)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = 3 });
        Assert.Equal(5, rageSeconds, 0.2f);
    }

    /// <summary>Against a boss the rage turns the view until its last moment.</summary>
    [Fact]
    public void After_a_rage_the_view_follows_the_mouse_at_once()
    {
        const int Frames = 5;
        float before = 0, after = 0;
        int frames = 0;
        Play(60 * 50, _ =>
        {
            if (!Gameplay.IsInstanceValid() || !Game.isGameStarted || CutSceneManager.isPlayingCutScene)
                return;
            var player = Game.player!;
            if (!player.powed)
                Gameplay.instance.SlowMotionZombies();
            after = player.Transform.EulerAngles.Y;
            if (!player.powed || player.IsPow())
                before = after;
            else if (frames++ == Frames)
                Host.Current!.Quit();
            else
                Input.ReportMotion(new Vector2(10, 0));
        }, options: new GameOptions { Mission = 10 });
        Assert.InRange(Angles.Difference(before, after), 2, 4);
    }
}
