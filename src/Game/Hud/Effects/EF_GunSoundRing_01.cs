using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The rings on the sound gun. With each shot a series of them runs along the barrel,
/// while the light of its energy gets brighter.
/// </summary>
public sealed class EF_GunSoundRing_01 : Component
{
    const string Gun = "Sound Breaker";

    /// <summary>Lifetime of a ring. It stays on the gun until the next series replaces it.</summary>
    const float RingSeconds = 1000;

    public Effect? MainPar;

    /// <summary>The points of a ring.</summary>
    public List<Transform> Poss = [];

    /// <summary>The light of the gun's energy.</summary>
    public PointLight? Enagy;

    /// <summary>Seconds between two rings.</summary>
    public float speed = 0.1f;

    /// <summary>Number of rings.</summary>
    public byte ParCount = 20;

    /// <summary>Distance between two rings.</summary>
    public float ParDistance = 0.01f;

    /// <summary>Number of steps to skip before the first ring.</summary>
    public byte delay = 5;

    /// <summary>Set to start the rings in the next frame.</summary>
    [Runtime] public bool testPlay;
    [Runtime] public bool playing;

    /// <summary>Number of the last ring. It starts below 0, and the rings after the delay.</summary>
    [Runtime] public int tempCount;
    float timeDelta;

    static int Skin => Game.SkinInUse(Gun);

    /// <summary>Loads the rings of the current skin. Some skins have their own.</summary>
    protected override void OnFirstFrame()
    {
        if (Skin <= 0)
            return;
        string folder = EventStatics.RingMaterialInfo.GetValueOrDefault(Gun)?.Contains(Skin) == true
            ? "DataEvents"
            : $"Guns/{GunController.PicNameToFolderName[Gun]}/Skins/Materials";
        if (BundleUtil.LoadMaterial($"{folder}/IceFog 2_{Skin}") is { } material)
            MainPar.OrNull()?.Texture = material.colours;
    }

    public void Play()
    {
        playing = true;
        tempCount = -delay;
        Glow(0);
    }

    protected override void OnFrame()
    {
        if (testPlay)
        {
            MainPar.OrNull()?.Clear();
            testPlay = false;
            Play();
        }
        if (!playing)
            return;
        timeDelta += Clock.Delta;
        if (timeDelta <= speed)
            return;
        timeDelta = 0;
        EmitNextRing();
    }

    void EmitNextRing()
    {
        if (tempCount >= ParCount)
        {
            playing = false;
            Glow(1);
            return;
        }
        if (++tempCount < 1)
            return;
        var colour = Skin switch { 1 => new Color(0, 1, 1), 3 => new Color(1, 0.92156863f, 0.015686275f), _ => new Color(1, 0, 0) };
        foreach (var point in Poss)
        {
            var position = point.LocalPosition with { Z = ParDistance * tempCount };
            MainPar.OrNull()?.Emit(position, Vector3.Zero, size: 1, RingSeconds, colour);
        }
        Glow(tempCount / (float)ParCount * 0.5f);
    }

    void Glow(float strength) => Enagy.OrNull()?.Intensity = strength;
}
