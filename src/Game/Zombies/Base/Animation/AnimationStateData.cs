namespace QProject;

/// <summary>A state of a set: the clip it plays, and what it means to the game.</summary>
public sealed class AnimationStateData
{
    public int id;
    public string name;
    public int animID;
    public AnimationStateType type;

    /// <summary>The movement speed at which the clip plays at its own rate.</summary>
    public float speed = 1;

    /// <summary>When attacks and throws take effect, as fractions of the clip.</summary>
    public float[]? attackDonePercent;

    /// <summary>Reads the column that says what kind of state it is: "Move|1.4", "Attack|0.45|0.8", "BeHit".</summary>
    public void ReadType(string text)
    {
        if (text.Contains("Move"))
            (type, speed) = (AnimationStateType.Move, ParseNumbers(text)[0]);
        else if (text.Contains("Attack"))
            (type, attackDonePercent) = (AnimationStateType.Attack, ParseNumbers(text));
        else if (text.Contains("Throw"))
            (type, attackDonePercent) = (AnimationStateType.Throw, ParseNumbers(text));
        else if (text.Contains("PowHit"))
            (type, attackDonePercent) = (AnimationStateType.PowHit, ParseNumbers(text));
        else
            type = text switch
            {
                "AppearJump" => AnimationStateType.Jump,
                "AppearAngry" => AnimationStateType.Angry,
                "BeHit" or "Dead" or "ChangeState" or "Idle" or "AppearClimbUp" or "AppearCreepOut" or "AppearFallDown"
                    or "AppearJumpLeft" or "AppearJumpRight" or "AppearJumpWindow1" or "AppearJumpWindow2" or "AppearJumpWindow3"
                    or "AppearJumpWindow4" or "AppearJumpTube" or "AppearJumpContainer" or "AppearJumpLancan"
                    => Enum.Parse<AnimationStateType>(text),
                _ => AnimationStateType.None,
            };
    }

    static float[] ParseNumbers(string text)
    {
        string[] pieces = text.Split('|', StringSplitOptions.RemoveEmptyEntries);
        return pieces.Length > 1
            ? Array.ConvertAll(pieces[1..], piece => float.Parse(piece, System.Globalization.CultureInfo.InvariantCulture))
            : throw new FormatException($"\"{text}\" requires a number after \"|\"");
    }
}
