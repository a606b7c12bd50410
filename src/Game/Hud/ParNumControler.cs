using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A counter with a word before it, shown as rising particles: money that is won or
/// spent, multi-kills, hats that were shot off.
/// </summary>
public sealed class ParNumControler : Component
{
    const float MoneySize = 0.5f, LabelSize = 10, DigitSize = 0.7f;

    /// <summary>The words, by what is counted.</summary>
    public TextParticles? megaKill, multiKill, subMoney, subGold, addMoney, addGold, shotoffhat, shotoffshield;

    /// <summary>The digits 0 to 9. Further elements are not used.</summary>
    public TextParticles[] numParticles = new TextParticles[11];

    /// <summary>Seconds for which it is visible.</summary>
    public float Duration;

    /// <summary>Distance between two digits.</summary>
    public float Space = 1;
    public float ParSize = 1;
    public Color ParColor = Color.White;
    public Vector3 Velocity = new(0, 5, 0), TextOffset;

    /// <summary>Positions of the digits, from thousands to ones. The word is emitted at the first position.</summary>
    public Vector3 charPos1, charPos2, charPos3, charPos4;

    /// <summary>Shows the last four digits of a number, or only the word if it is 0.</summary>
    public void Play(ePopup type, int value)
    {
        int number = Math.Abs(value % 10000);
        (charPos2.X, charPos3.X, charPos4.X) = (Space, 2 * Space, 3 * Space);
        var (label, size) = GetLabel(type);
        var offset = Vector3.Zero;
        if (type is ePopup.MultiKill or ePopup.MegaKill)
        {
            offset = TextOffset;
            RaiseEarlierKills();
        }
        label.OrNull()?.Emit(charPos1, Velocity, size, Duration, Color.White);
        if (value == 0)
            return;
        EmitDigit(number, 1, charPos4 + offset);
        EmitDigit(number, 10, charPos3 + offset);
        EmitDigit(number, 100, charPos2 + offset);
        EmitDigit(number, 1000, charPos1 + offset);
    }

    /// <summary>
    /// Moves earlier kill counts up by one line. Only digits at the height of kill counts move, because other numbers use the
    /// same digits further down. The words of kill counts have their own objects, so all of them move.
    /// </summary>
    void RaiseEarlierKills()
    {
        multiKill.OrNull()?.Raise(minHeight: 0, TextOffset.Y);
        megaKill.OrNull()?.Raise(minHeight: 0, TextOffset.Y);
        foreach (var digit in numParticles)
            digit.OrNull()?.Raise(TextOffset.Y, TextOffset.Y);
    }

    (TextParticles? Label, float Size) GetLabel(ePopup type) => type switch
    {
        ePopup.MultiKill => (multiKill, ParSize * LabelSize),
        ePopup.MegaKill => (megaKill, ParSize * LabelSize),
        ePopup.ShotOffHat => (shotoffhat, ParSize * LabelSize),
        ePopup.ShotOffShield => (shotoffshield, ParSize * LabelSize),
        ePopup.SubMoney => (subMoney, MoneySize),
        ePopup.SubGold => (subGold, MoneySize),
        ePopup.AddMoney => (addMoney, MoneySize),
        ePopup.AddGold => (addGold, MoneySize),
        _ => (null, 0),
    };

    /// <summary>Emits one digit. Leading zeros are faint, as on a mechanical counter.</summary>
    void EmitDigit(int number, int unit, Vector3 position)
    {
        var colour = number < unit && unit > 1 ? Palette.Steel.WithAlpha(0.2f) : ParColor;
        numParticles[number / unit % 10].Emit(position, Velocity, ParSize * DigitSize, Duration, colour);
    }
}
