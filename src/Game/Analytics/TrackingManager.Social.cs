using System.Globalization;

namespace QProject;

// Invitations, pictures to share, the survey and the account.
public sealed partial class TrackingManager
{
    public enum FBFeedResult { NA = -1, SUCCEEDED = 0, FAILED = 1, CANCELLED = 2 }

    public void LogFBGetSocialInviteFriends(int numOfInvited) =>
        Send(FBEvent.EVENT_GETSOCIAL_INVITEFRIENDS, new() { progress, { "NumOfInvited", numOfInvited } });

    public void LogFBGetSocialOpenGameWithInvited(string provider) =>
        Send(FBEvent.EVENT_GETSOCIAL_OPENGAMEWITHINVITED, new() { progress, { "FromProvider", provider } });

    public void LogFBGetSocialManualCaptureClick() => SendCapture(FBEvent.EVENT_GETSOCIAL_MANUAL_CAPTURE_CLICK);

    public void LogFBGetSocialManualCaptureSave() => SendCapture(FBEvent.EVENT_GETSOCIAL_MANUAL_CAPTURE_SAVE);

    static void SendCapture(string name)
    {
        bool isNamed = Game.Mode is EndlessMode or LentGunMode or ChallengeMode;
        ReportValues values = new() { progress, { "MissionType", isNamed ? Game.Mode.ReportName : "Normal" } };
        AddBattle(values);
        Send(name, values);
    }

    public void LogFBGetSocialAutoCaptureAtTheEnd(string curTriggerName) =>
        Send(FBEvent.EVENT_GETSOCIAL_AUTO_CAPTURE_AT_THE_END, new() { progress, { "Trigger", curTriggerName } });

    public void LogFBGetSocialAutoCaptureSave(string curTriggerName) =>
        Send(FBEvent.EVENT_GETSOCIAL_AUTO_CAPTURE_SAVE, new() { progress, { "Trigger", curTriggerName } });

    public void LogFBSurveySniper(int[] answerValues, string comment)
    {
        ReportValues values = new() { "UserRank", "UserVersion", "UserGolds", "UserCash", "PaidTimes", "Playing Minutes", "CurBattleIDs" };
        for (int i = 0; i < answerValues.Length; i++)
            values.Add(string.Create(CultureInfo.InvariantCulture, $"Question{i + 1:00}"), answerValues[i]);
        values.Add("Comment", comment);
        Send(FBEvent.EVENT_SURVEY_SNIPER, values);
    }

    public void LogFBDeleteAccount(bool isDeleteCloudData) => Send(FBEvent.EVENT_DELETE_ACCOUNT, new()
    {
        "UserID", "UserRank", "UserVersion", "UserGolds", "UserCash", "PaidTimes", "Playing Minutes", "CurBattleIDs",
        { "AccountLocation", isDeleteCloudData ? "LocalAndCloud" : "LocalOnly" },
    });
}
