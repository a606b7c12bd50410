namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Returns the name of the kind of battle for the attribution service.</summary>
    public string GetMissionType() => Mode switch
    {
        HordeMode => "EventGunTrial",
        CampaignMode or CrossbowMode => "Main",
        var mode => mode.ReportName,
    };
}
