namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ABTestCampaignInfo
{
    public string DecisionPoint { get; } = decisionPoint;
    public string Parameter { get; } = parameter;
}
