using Morvane.Engine;

namespace QProject;

/// <summary>The waves of missions. Open-ended modes draw blocks of five waves from it.</summary>
public sealed class ConfigMission : GConfigDataTable<ConfigMissionRecord>
{
    const int WavesInBlock = 5;

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigMissionRecord.ID));

    /// <summary>Returns null for a mission without waves.</summary>
    public List<ConfigMissionRecord>? GetConfigByMission(int missionID) =>
        records.FindAll(row => row.Mission == missionID) is { Count: > 0 } rows ? rows : null;

    public int GetNumberWaveByMission(int missionID) => records.FindLast(row => row.Mission == missionID)?.Wave ?? 0;

    /// <summary>
    /// Returns copies of the rows of a random mission with these waves. From wave 46 on the last three
    /// blocks are reused, with new wave numbers.
    /// </summary>
    public List<ConfigMissionRecord> GetConfigEndlessMission(int fromwave, int towave, out int mission) =>
        PickBlock(fromwave, towave, out mission, firstRandomWave: 46, firstBlock: 7, lastBlock: 9);

    /// <summary>Returns a block of waves for the fight at home. From wave 21 on all four blocks are reused.</summary>
    public List<ConfigMissionRecord> GetConfigARMission(int fromwave, int towave, out int mission) =>
        PickBlock(fromwave, towave, out mission, firstRandomWave: 21, firstBlock: 1, lastBlock: 4);

    public List<ConfigMissionRecord> CloneMission(List<ConfigMissionRecord> listconfig) =>
        listconfig.ConvertAll(row => row.CloneConfig());

    public bool IsBonusWave(int wave) => records.Exists(row => row.Wave == wave && row.bonusForAR == 1);

    List<ConfigMissionRecord> PickBlock(int from, int to, out int mission, int firstRandomWave, int firstBlock, int lastBlock)
    {
        var missions = from < firstRandomWave ? GetMissionsWithWaves(from, to) : [];
        bool isRenumbered = missions.Count == 0;
        if (isRenumbered)
        {
            var blocks = Enumerable.Range(firstBlock, lastBlock - firstBlock + 1)
                .Select(block => GetMissionsWithWaves((block - 1) * WavesInBlock + 1, block * WavesInBlock))
                .Where(block => block.Count > 0).ToList();
            if (blocks.Count == 0)
            {
                Log.Error($"{name}: no mission continues the waves after {from - 1}");
                mission = 0;
                return [];
            }
            missions = blocks[RandomSource.Engine.Next(0, blocks.Count)];
        }
        mission = missions[RandomSource.Engine.Next(0, missions.Count)];
        var rows = CloneMission(GetConfigByMission(mission)!);
        if (isRenumbered)
        {
            int shift = from - rows[0].Wave;
            foreach (var row in rows)
                row.Wave += shift;
        }
        return rows;
    }

    List<int> GetMissionsWithWaves(int firstWave, int lastWave) =>
        [.. records.Where(row => row.Wave >= firstWave && row.Wave <= lastWave).Select(row => row.Mission).Distinct()];
}
