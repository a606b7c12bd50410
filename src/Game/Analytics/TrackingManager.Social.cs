namespace QProject;

// Invitations, pictures to share, the survey and the account.
public sealed partial class TrackingManager
{
    public enum FBFeedResult { NA = -1, SUCCEEDED = 0, FAILED = 1, CANCELLED = 2 }

    public void LogFBGetSocialInviteFriends(int numOfInvited) { }

    public void LogFBGetSocialOpenGameWithInvited(string provider) { }

    public void LogFBGetSocialManualCaptureClick() { }

    public void LogFBGetSocialManualCaptureSave() { }

    public void LogFBGetSocialAutoCaptureAtTheEnd(string curTriggerName) { }

    public void LogFBGetSocialAutoCaptureSave(string curTriggerName) { }

    public void LogFBSurveySniper(int[] answerValues, string comment) { }

    public void LogFBDeleteAccount(bool isDeleteCloudData) { }
}
