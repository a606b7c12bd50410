namespace QProject;

/// <summary>The sets of animation tables.</summary>
public enum AnimGlobalState
{
    Walk = 0,
    Crawl = 1,
    BringShield = 2,
    Fly = 3,
    CrawlCeiling = 4,
    Boss = 5,
    Dog = 6,
    Desmodus = 7,
    Boomer = 8,
    Troll = 9,
    Toad = 10,
    Butcher = 11,
    Scientist = 12,
}
