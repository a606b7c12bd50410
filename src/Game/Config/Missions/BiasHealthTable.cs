namespace QProject;

/// <summary>Zombie health factors of an open-ended mode.</summary>
public abstract class BiasHealthTable<TRecord> : GConfigDataTable<TRecord> where TRecord : BiasHealthRecord, new()
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(BiasHealthRecord.ID));

    /// <summary>Returns 1 for a mission that is not in the table.</summary>
    public float GetBiasHealhByMissionId(int missionid) => records.Find(row => row.Mission == missionid)?.BiasHealth ?? 1;
}
