using System.Globalization;

namespace QProject;

/// <summary>An offer: its duration, and the titles of its dialog.</summary>
public sealed class RecommendRecord
{
    /// <summary>The packs of the offer refer to it in <see cref="RecommendPackRecord.promoType"/>.</summary>
    [Unique] public int id;
    public int curUserType;
    public string name;

    // Titles: text, position, colour and size; an empty text is not shown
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

    /// <summary>Duration in seconds. Use <see cref="lifeTime"/>, which includes repetitions.</summary>
    public long lifeTime_;
    public long alertTime;

    /// <summary>
    /// Despite its name, it delays nothing. To end an offer early, its start is moved into the past, by its duration plus
    /// these seconds.
    /// </summary>
    public long delayTime;

    /// <summary>How often the offer is repeated.</summary>
    public int repeat;

    /// <summary>Seconds for each repetition, separated by ";".</summary>
    public string timePerRepeat;

    /// <summary>Whether <see cref="lifeTime_"/> is already that of the current repetition.</summary>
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
