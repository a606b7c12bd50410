namespace QProject;

/// <summary>What the player did in a social network.</summary>
public enum DNASocialAction
{
    LOGIN = 0,
    SHARE_PICTURE = 1,
    OPEN_FANPAGE = 2,
    LIKE_FANPAGE = 3,
    INVITE_FRIENDS = 4,
    FEED_SCORE = 5,
    FEED_ACHIEVEMENT = 6,
}
