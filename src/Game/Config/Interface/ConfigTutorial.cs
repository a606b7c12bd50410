namespace QProject;

/// <summary>Steps of the tutorials.</summary>
public sealed partial class ConfigTutorial : GConfigDataTable<TutorialConfig>
{
    int stepEndPhase1;

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(TutorialConfig.idControl));
        RebuildIndexField<byte>(nameof(TutorialConfig.step));
    }

    public TutorialConfig? GetConfigByIdControl(byte idControl) => FindRecordByIndex(nameof(TutorialConfig.idControl), idControl);

    public TutorialConfig? GetConfigByStep(byte step) => FindRecordByIndex(nameof(TutorialConfig.step), step);

    /// <summary>Returns the number after the last step, which means that the tutorial is finished.</summary>
    public int GetEndTuto() => count + 1;

    /// <summary>Returns the last step of the first part.</summary>
    public int GetEndTutoPhaseONE()
    {
        if (stepEndPhase1 == 0)
            stepEndPhase1 = records.Find(step => step.des.Contains("EndPhaseONE", StringComparison.Ordinal))?.step ?? 0;
        return stepEndPhase1 != 0 ? stepEndPhase1 : GetEndTuto();
    }
}
