namespace QProject;

/// <summary>An older form of <see cref="RecommendRecord"/>, which explains the fields.</summary>
public sealed class PromosRecord_
{
    [Unique] public int id;
    public int curUserType;
    public string name;
    public string title1;
    public float posX1, posY1;
    public string color1;
    public int size1;
    public string title2;
    public float posX2, posY2;
    public string color2;
    public int size2;
    public string title3;
    public float posX3, posY3;
    public string color3;
    public int size3;
    public string title4;
    public float posX4, posY4;
    public string color4;
    public int size4;
    public int nextPromo;
    public int userType1, userType2;
    public long lifeTime, alertTime, delayTime;
}
