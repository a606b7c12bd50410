namespace QProject;

public sealed partial class ABTestCampaignInfo
{
    public string DecisionPoint { get; } = decisionPoint;
    public string Parameter { get; } = parameter;
}
