namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The kind of battle as the attribution service knows it.</summary>
    public string GetMissionType() => Mode switch
    {
        HordeMode => "EventGunTrial",
        CampaignMode or CrossbowMode => "Main",
        var mode => mode.ReportName,
    };
}
