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

    const int Draws = 1000;

    string saveText = "", randTail = "";

    /// <summary>
    /// The text with its line breaks already inserted, so that no word moves to the next line while it is being revealed.
    /// </summary>
    string wrapped = "";

    int curLenght;
    float due;
    bool isRunning;

    Label? Shown => GetComponent<Label>();

    /// <summary>Translates an English text and reveals it.</summary>
    public void PlayEffText(string text)
    {
        saveText = QUtil.GetString(text);
        (wrapped, randTail, curLenght, due, isRunning) = (saveText, "", 0, 0, Shown != null);
        if (Shown is not { } label)
            return;
        label.Text = saveText;
        wrapped = label.WrappedText();
        label.Text = "";
    }

    /// <summary>Reveals a text again: what the label shows, or for a tutorial the last text that was revealed.</summary>
    public void PlayEffText(bool isForTutorial) =>
        PlayEffText(isForTutorial && saveText != "" ? saveText : Shown?.Text ?? "");

    /// <summary>Shows the rest at once.</summary>
    public void CompleteEff()
    {
        if (!isRunning)
            return;
        isRunning = false;
        Shown?.Text = saveText;
        OnComplete?.Invoke();
    }

    protected override void OnFrame()
    {
        if (!isRunning)
            return;
        due += Clock.RealDelta * 1000;
        if (due < speed)
            return;
        for (; due >= speed && curLenght < wrapped.Length; due -= speed)
            Reveal();
        if (curLenght == wrapped.Length)
            CompleteEff();
        else
            Shown?.Text = wrapped[..curLenght] + Tail();
    }

    /// <summary>Returns the random characters, with line breaks where the text has them.</summary>
    string Tail() => string.Create(randTail.Length, this, static (tail, reveal) =>
    {
        for (int i = 0; i < tail.Length; i++)
            tail[i] = reveal.wrapped[reveal.curLenght + i] == '\n' ? '\n' : reveal.randTail[i];
    });

    void Reveal()
    {
        curLenght = BehindMarkup(curLenght + 1);
        int missing = wrapped.Length - curLenght;
        if (randTail != "" && (randTail.Length >= numTextEff || randTail.Length >= missing))
            randTail = randTail[Math.Max(1, randTail.Length - missing)..];      // a colour tag takes several characters at once
        if (randTail.Length < missing)
            randTail += numTextEff == 0 ? '_' : srtRand[RandomSource.Engine.Next(0, Draws) % srtRand.Length];
    }

    /// <summary>Extends the length to the end of a colour tag, because half a tag would be shown as text.</summary>
    int BehindMarkup(int length)
    {
        int open = wrapped.AsSpan(0, length).LastIndexOf('[');
        int close = open < 0 ? -1 : wrapped.IndexOf(']', open);
        return Math.Max(length, close + 1);
    }
}
