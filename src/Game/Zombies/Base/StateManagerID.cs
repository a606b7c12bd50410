namespace QProject;

/// <summary>The state managers, as the animation tables number them.</summary>
public enum StateManagerID
{
    None = 0,
    Normal = 1,
    Crawl = 2,
    BringShield = 3,
    Fly = 4,
    CrawlCeiling = 5,
    Boss = 6,
    Dog = 7,
    Desmodus = 8,
    Boomer = 9,
    Troll = 10,
    Toad = 11,
    Butcher = 12,
    Scientist = 13,
}
