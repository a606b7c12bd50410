using System.Globalization;

namespace QProject;

/// <summary>An offer: when it holds, and the titles of its dialog.</summary>
public sealed class RecommendRecord
{
    /// <summary>The packs of the offer name it in <see cref="RecommendPackRecord.promoType"/>.</summary>
    [Unique] public int id;
    public int curUserType;
    public string name;

    // Titles: text, place, colour and size; an empty text is not shown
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

    /// <summary>The offer that follows.</summary>
    public int nextPromo;
    public int userType1, userType2;

    /// <summary>Seconds that it stays open; read it as <see cref="lifeTime"/>.</summary>
    public long lifeTime_;
    public long alertTime;

    /// <summary>Seconds until it is shown.</summary>
    public long delayTime;

    /// <summary>Up to which repetition <see cref="timePerRepeat"/> holds.</summary>
    public int repeat;

    /// <summary>Seconds for each repetition, separated by ";".</summary>
    public string timePerRepeat;

    /// <summary>The life time is that of the present repetition.</summary>
    [NoColumn] public bool lifeTime_change;

    public long lifeTime
    {
        get
        {
            int repetition = Record.curPromoRepeat;
            if (!lifeTime_change && repetition > 0 && repetition <= repeat
                && timePerRepeat.Split(';', StringSplitOptions.RemoveEmptyEntries) is { Length: > 0 } times)
            {
                lifeTime_ = long.Parse(times[Math.Min(repetition, times.Length) - 1], CultureInfo.InvariantCulture);
                lifeTime_change = true;
            }
            return lifeTime_;
        }
        set => lifeTime_ = value;
    }
}
