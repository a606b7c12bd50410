using Morvane.Engine;

namespace QProject;

/// <summary>
/// Reveals the text of its label letter by letter as if it were being decoded, with some random characters at the end.
/// </summary>
public sealed class TweenTextMatrix : Component
{
    /// <summary>Milliseconds per letter. A frame reveals all letters that are due.</summary>
    public int speed = 10;

    /// <summary>Maximum number of random characters at the end. With 0 there is a single underscore.</summary>
    public int numTextEff = 5;

    /// <summary>The characters from which the random ones are drawn.</summary>
    public string srtRand = "abcdefghijklmnopqrstuvwxyz/?!@#$%^&*()1234567890-=+`~<>,.ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>Called when the whole text is shown.</summary>
    [Runtime] public Action? OnComplete;

    const int RandomRange = 1000;

    /// <summary>The text as the label shows it at the end.</summary>
    string saveText = "";

    /// <summary>The random characters that are shown after the revealed ones.</summary>
    string randTail = "";

    /// <summary>
    /// The text with its line breaks already inserted, so that no word moves to the next line while it is being revealed.
    /// </summary>
    string wrappedText = "";

    /// <summary>Number of revealed characters.</summary>
    int curLenght;
    float dueMilliseconds;
    bool isRunning;

    Label? TargetLabel => GetComponent<Label>();

    /// <summary>Translates an English text and reveals it.</summary>
    public void PlayEffText(string text)
    {
        saveText = QUtil.GetString(text);
        (wrappedText, randTail, curLenght, dueMilliseconds, isRunning) = (saveText, "", 0, 0, TargetLabel != null);
        if (TargetLabel is not { } label)
            return;
        label.Text = saveText;
        wrappedText = label.GetWrappedText();
        label.Text = "";
    }

    /// <summary>Reveals a text again: what the label shows, or for a tutorial the last text that was revealed.</summary>
    public void PlayEffText(bool isForTutorial) =>
        PlayEffText(isForTutorial && saveText != "" ? saveText : TargetLabel?.Text ?? "");

    /// <summary>Shows the whole text at once.</summary>
    public void CompleteEff()
    {
        if (!isRunning)
            return;
        isRunning = false;
        TargetLabel?.Text = saveText;
        OnComplete?.Invoke();
    }

    protected override void OnFrame()
    {
        if (!isRunning)
            return;
        dueMilliseconds += Clock.RealDelta * 1000;
        if (dueMilliseconds < speed)
            return;
        for (; dueMilliseconds >= speed && curLenght < wrappedText.Length; dueMilliseconds -= speed)
            RevealLetter();
        if (curLenght == wrappedText.Length)
            CompleteEff();
        else
            TargetLabel?.Text = wrappedText[..curLenght] + CreateRandomTail();
    }

    /// <summary>Returns the random characters, with line breaks where the text has them.</summary>
    string CreateRandomTail() => string.Create(randTail.Length, this, static (tail, owner) =>
    {
        for (int i = 0; i < tail.Length; i++)
            tail[i] = owner.wrappedText[owner.curLenght + i] == '\n' ? '\n' : owner.randTail[i];
    });

    /// <summary>
    /// Reveals one more character. The random ones move on with it: the first is dropped, and a new one is added at the end.
    /// At the start of the text none is dropped, and near its end none is added.
    /// </summary>
    void RevealLetter()
    {
        curLenght = SkipMarkup(curLenght + 1);
        int remaining = wrappedText.Length - curLenght;
        if (randTail != "" && (randTail.Length >= numTextEff || randTail.Length >= remaining))
            randTail = randTail[Math.Max(1, randTail.Length - remaining)..];      // a colour tag takes several characters at once
        if (randTail.Length < remaining)
            randTail += numTextEff == 0 ? '_' : srtRand[RandomSource.Engine.Next(0, RandomRange) % srtRand.Length];
    }

    /// <summary>Extends the length to the end of a colour tag, because half a tag would be shown as text.</summary>
    int SkipMarkup(int length)
    {
        int open = wrappedText.AsSpan(0, length).LastIndexOf('[');
        int close = open < 0 ? -1 : wrappedText.IndexOf(']', open);
        return Math.Max(length, close + 1);
    }
}
