namespace Morvane.Engine;

/// <summary>Reveals a label letter by letter at constant speed, so the duration depends on the text.</summary>
public sealed class TweenLetters : Tweener
{
    public float LettersPerSecond = 20;

    protected override float Length => (GetComponent<Label>()?.CharacterCount ?? 0) / Math.Max(0.01f, LettersPerSecond);

    protected override void Apply(float fraction)
    {
        if (GetComponent<Label>() is { } label)
            label.VisibleCharacters = fraction >= 1 ? -1 : (int)(fraction * label.CharacterCount);
    }
}
