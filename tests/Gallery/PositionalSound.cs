using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>
/// Music that fades in, steps that circle the listener, and a rifle that keeps firing. This one is about sound, not images.
/// </summary>
public sealed class PositionalSound : Exhibit
{
    SoundPlayer music = null!;

    public override int Frames => 240;

    protected override void Build()
    {
        Sounds.Listener = Transform;
        music = AddComponent<SoundPlayer>();
        music.Sound = Resources.Sound("Sound/Music/Map_0001");
        (music.Loop, music.Group, music.Volume) = (true, SoundGroup.Music, 0);
        music.Play();
        music.FadeTo(1, 2);
    }

    protected override void OnFrame()
    {
        int frame = Clock.Frame;
        if (frame % 30 == 0)
            Sounds.PlayAt("Sound/Player/Step_Concrete_0001", 4 * new Vector3(MathF.Sin(frame / 60f), 0, MathF.Cos(frame / 60f)));
        if (frame > 120 && frame % 6 == 0)
            Sounds.Play("Sound/GunSounds/Guns_AK47_Shoot_0001");
    }

    public override void Check()
    {
        Expect(music.IsPlaying);
        Expect(music.Volume == 1);
        Expect(Sounds.Count is > 1 and < 32);
    }
}
