namespace QProject;

/// <summary>Scenes by the number under which they are loaded and saved.</summary>
public enum SceneID
{
    Map = 0,
    Splash = 1,
    Hospital = 2,
    Bridge = 3,
    Prison = 4,
    Subway_Station = 5,
    City_Corner = 6,
    Slum = 7,
    ARMap01 = 8,
    RailRoad = 9,
    ChinaTown = 10,
    ChinaTownView_2 = 11,
    Biolab = 12,
    End = 13,
}
