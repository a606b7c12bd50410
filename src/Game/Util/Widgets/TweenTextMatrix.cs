using Morvane.Engine;

namespace QProject;

/// <summary>Reveals the text of its label as if it were deciphered: letter by letter, with some still wrong ones at the end.</summary>
public sealed class TweenTextMatrix : Component
{
    /// <summary>Milliseconds from one letter to the next; a frame shows all that have come due.</summary>
    public int speed = 10;

    /// <summary>How many wrong letters there are at most; with 0 a single line stands for the next one.</summary>
    public int numTextEff = 5;

    /// <summary>What the wrong letters are drawn from.</summary>
    public string srtRand = "abcdefghijklmnopqrstuvwxyz/?!@#$%^&*()1234567890-=+`~<>,.ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>Called when the whole text shows.</summary>
    [Runtime] public Action? OnComplete;

    const int Draws = 1000;

    string saveText = "", randTail = "";

    /// <summary>What is revealed, with its line ends: no word begins on one line and ends on the next.</summary>
    string wrapped = "";

    int curLenght;
    float due;
    bool isRunning;

    Label? Shown => GetComponent<Label>();

    /// <summary>Reveals a text in the player's language.</summary>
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

    /// <summary>Reveals again what the label shows, or what was revealed last.</summary>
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

    /// <summary>Wrong letters stand in the lines of the right ones.</summary>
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
            randTail = randTail[Math.Max(1, randTail.Length - missing)..];      // a colour's mark takes several letters at once
        if (randTail.Length < missing)
            randTail += numTextEff == 0 ? '_' : srtRand[RandomSource.Engine.Next(0, Draws) % srtRand.Length];
    }

    /// <summary>Half of a colour's mark would be read as text.</summary>
    int BehindMarkup(int length)
    {
        int open = wrapped.AsSpan(0, length).LastIndexOf('[');
        int close = open < 0 ? -1 : wrapped.IndexOf(']', open);
        return Math.Max(length, close + 1);
    }
}
