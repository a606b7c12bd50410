namespace Morvane.Engine;

/// <summary>Groups of sounds, each with its own volume.</summary>
public enum SoundGroup { Effects, Music, Voices, Interface }
