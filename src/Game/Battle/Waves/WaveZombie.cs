namespace QProject;

/// <summary>A zombie of a wave, as the mission table defines it.</summary>
/// <param name="index">Its index among all zombies of the battle.</param>
/// <param name="delayTime">Seconds after the start of the wave.</param>
public readonly record struct WaveZombie(int index, int spawnPoint, float delayTime);
