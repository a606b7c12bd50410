using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>Feeds the machine's sound device from the mixer. Where there is none, the game goes on in silence.</summary>
sealed unsafe class SoundDevice
{
    static Mixer? playing;

    readonly Task opening;

    /// <summary>Opens the device beside the first frames: that can take as long as opening the window.</summary>
    public SoundDevice(Mixer mixer) => opening = Task.Run(() => Open(mixer));

    static void Open(Mixer mixer)
    {
        mixer.Mix(new float[64]);                   // compiled before it is in a hurry
        if (!MayHaveDevice())
            return;
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return;
        playing = mixer;
        var stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Without a card or a sound server the system's library writes a page of complaints: it is not asked then.</summary>
    static bool MayHaveDevice() => !OperatingSystem.IsLinux()
        || Directory.Exists("/proc/asound/card0")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || (Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { } folder && File.Exists(Path.Combine(folder, "pulse/native")));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames)
    {
        var output = new Span<float>(buffer, (int)frames * 2);
        try
        {
            playing?.Mix(output);
        }
        catch (Exception error)
        {
            // Nothing may leave this method: the native thread that calls it would end the process.
            output.Clear();
            Log.ErrorOnce($"The mixer failed: {error.Message}");
        }
    }

    /// <summary>Reads an Ogg Vorbis file as the mixer wants it; null when it is none.</summary>
    public static short[]? Decode(string file)
    {
        // From memory: the native library cannot open every name that a folder may have.
        var wave = Raylib.LoadWaveFromMemory(Path.GetExtension(file), File.ReadAllBytes(file));
        if (!Raylib.IsWaveValid(wave))
            return null;
        if (wave.SampleRate != Mixer.Rate || wave.SampleSize != 16 || wave.Channels != 2)
            Raylib.WaveFormat(ref wave, Mixer.Rate, 16, 2);
        short[] samples = new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2).ToArray();
        Raylib.UnloadWave(wave);
        return samples;
    }

    public void Close()
    {
        opening.Wait();
        if (Raylib.IsAudioDeviceReady())
            Raylib.CloseAudioDevice();
        playing = null;
    }
}
