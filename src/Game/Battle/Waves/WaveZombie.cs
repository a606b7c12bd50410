namespace QProject;

/// <summary>One of the dead in a wave, as the mission table has it.</summary>
/// <param name="index">Its number among all of the battle.</param>
/// <param name="delayTime">Seconds after the wave's entrances have opened.</param>
public readonly record struct WaveZombie(int index, int spawnPoint, float delayTime);
