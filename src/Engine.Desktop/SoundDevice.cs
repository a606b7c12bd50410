using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>Plays the mixer's output on the sound device. Without a device, the game runs silently.</summary>
sealed unsafe class SoundDevice
{
    static Mixer? activeMixer;

    readonly Task opening;

    /// <summary>Opens the device in the background, because that can take as long as opening the window.</summary>
    public SoundDevice(Mixer mixer) => opening = Task.Run(() => Open(mixer));

    static void Open(Mixer mixer)
    {
        mixer.Mix(new float[64]);                   // compiles it before the audio thread needs it
        if (!MayHaveDevice())
            return;
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return;
        activeMixer = mixer;
        var stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>
    /// Whether there may be a sound device. Without a sound card or a sound server, the system's library would
    /// print a page of errors, so it is not called.
    /// </summary>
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
            activeMixer?.Mix(output);
        }
        catch (Exception error)
        {
            // No exception may leave this method, because it is called by a native thread, and the process would end.
            output.Clear();
            Log.ErrorOnce($"The mixer failed: {error.Message}");
        }
    }

    /// <summary>Reads an Ogg Vorbis file in the format of the mixer; null if it is not one.</summary>
    public static short[]? Decode(string file)
    {
        // Read from memory, because the native library cannot open every possible path.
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
        activeMixer = null;
    }
}
