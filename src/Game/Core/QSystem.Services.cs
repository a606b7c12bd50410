using Morvane.Engine;

namespace QProject;

// The other components of the game's central object, as its template assigns them.
public sealed partial class QSystem
{
    public TrackingManager? trackingManager;
    public FacebookEventManager? facebookEventManager;
    public DeltaDNATrackingMng? deltaDNATrackingManager;
    public DeltaDNAABTestMng? deltaDNAABTestManager;
    public QuestManager? questManager;
    public DailyQuestManager? dailyQuestManager;
    public LazyEventController? lazyEventController;
    public QAchievementManager? achievementManager;
    public EventQuestManager? eventQuestManager;
    public LocalNotificationManager? notificationManager;
    public GameCenterMng? gamecenterMng;
    public QClient? client;

    [Runtime] public GPGSManager gPGSManager = new();
    [Runtime] public RecommendPackMng recommendPackManager = new();
}
