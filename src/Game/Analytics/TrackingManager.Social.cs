using System.Globalization;

namespace QProject;

// The survey, and the deletion of the account.
public sealed partial class TrackingManager
{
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
