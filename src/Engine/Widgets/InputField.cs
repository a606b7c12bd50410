using System.Globalization;
using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A line of text that the player can edit after clicking it. Its label is on the object or
/// below it. It adds a <see cref="TouchArea"/> to its object.
/// </summary>
public sealed class InputField : Component
{
    const float FirstRepeatSeconds = 0.4f, RepeatSeconds = 0.04f, BlinkSeconds = 0.5f;

    static readonly PerRun<InputField?> lastFocused = new(() => null);

    string text = "";
    int caret;
    float nextRepeatTime, caretChangeTime;
    Well? caretWidget;
    Color? normalColour;

    /// <summary>Shows the text. By default the label on this object or below it.</summary>
    public Label? Label;

    /// <summary>Shown dimmed while the field is empty and not focused.</summary>
    public string Placeholder
    {
        get;
        set
        {
            field = value ?? "";
            if (IsCreated)
                UpdateLabel();
        }
    } = "";

    /// <summary>Maximum number of characters; 0 for no limit. An emoji counts as two or more.</summary>
    public int MaxLength;

    /// <summary>Whether only digits are accepted.</summary>
    public bool DigitsOnly;

    /// <summary>Sent when the player presses Enter.</summary>
    public MessageCall? Submit;

    /// <summary>Sent after each change.</summary>
    public MessageCall? Change;

    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (text == value)
                return;
            text = value;
            caret = Math.Min(caret, text.Length);
            if (!IsCreated)
                return;                             // set by a template or a copy: there are no listeners yet
            UpdateLabel();
            Changed?.Invoke(text);
            Change?.Send(this);
        }
    }

    /// <summary>Whether the player is typing, so that keys enter text instead of triggering shortcuts.</summary>
    internal static bool IsTyping => lastFocused.Value.OrNull() is { IsFocused: true };

    /// <summary>Whether the field receives keyboard input.</summary>
    [Runtime]
    public bool IsFocused
    {
        get;
        set
        {
            field = value;
            if (value)
                lastFocused.Value = this;
            (caret, caretChangeTime) = (text.Length, Clock.RealTime);
            UpdateLabel();
        }
    }

    public event Action<string>? Changed;

    Label? TextLabel => Label.OrNull() ?? (Label = GetComponentInChildren<Label>(includeInactive: true));

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<TouchArea>();

    protected internal override void OnEnabled() => UpdateLabel();

    protected internal override void OnDisabled() => IsFocused = false;

    [Message]
    void OnPress(bool pressed)
    {
        if (pressed && IsActive)
            IsFocused = true;
    }

    protected internal override void OnFrame()
    {
        if (!IsFocused)
            return;
        bool isClickElsewhere = Input.WasPressed(PointerButton.Left) && PointerEvents.Pressed != SceneObject;
        if (isClickElsewhere || Input.WasPressed(Key.Escape))
        {
            IsFocused = false;
            return;
        }
        if (Input.Typed.Length > 0)
            Insert(Input.Typed);
        if (IsPressedOrRepeated(Key.Backspace))
            Remove(PreviousCaret, caret);
        if (IsPressedOrRepeated(Key.Delete))
            Remove(caret, NextCaret);
        int newCaret = IsPressedOrRepeated(Key.Left) ? PreviousCaret : IsPressedOrRepeated(Key.Right) ? NextCaret
            : Input.WasPressed(Key.Home) ? 0 : Input.WasPressed(Key.End) ? text.Length : caret;
        if (newCaret != caret)
            (caret, caretChangeTime) = (newCaret, Clock.RealTime);
        UpdateCaret();
        if (Input.WasPressed(Key.Enter) && !Input.IsAltHeld)        // Alt+Enter toggles full screen
        {
            IsFocused = false;
            Submit?.Send(this);
        }
    }

    /// <summary>Whether the key was pressed just now, or repeats because it is held.</summary>
    bool IsPressedOrRepeated(Key key)
    {
        if (Input.WasPressed(key))
        {
            nextRepeatTime = Clock.RealTime + FirstRepeatSeconds;
            return true;
        }
        if (!Input.IsHeld(key) || Clock.RealTime < nextRepeatTime)
            return false;
        nextRepeatTime = Clock.RealTime + RepeatSeconds;
        return true;
    }

    // The caret moves by text elements, because an emoji or an accented letter can consist of several chars.
    int PreviousCaret => StringInfo.ParseCombiningCharacters(text).LastOrDefault(start => start < caret);

    int NextCaret => caret + StringInfo.GetNextTextElementLength(text, caret);

    void Insert(string typed)
    {
        for (var characters = StringInfo.GetTextElementEnumerator(typed); characters.MoveNext();)
        {
            string character = characters.GetTextElement();
            if (char.IsControl(character[0])
                || (DigitsOnly && !character.All(char.IsAsciiDigit))
                || (MaxLength > 0 && text.Length + character.Length > MaxLength))
                continue;
            caret += character.Length;
            Text = text.Insert(caret - character.Length, character);
        }
    }

    void Remove(int start, int end)
    {
        caret = start;
        Text = text.Remove(start, end - start);
    }

    void UpdateLabel()
    {
        if (TextLabel is not { } label)
            return;
        normalColour ??= label.Color;
        bool isEmpty = text.Length == 0 && !IsFocused;
        label.Plain = true;                         // shows typed brackets instead of reading them as colour tags
        label.Text = isEmpty ? Placeholder : text;
        label.Color = isEmpty ? normalColour.Value.WithAlpha(normalColour.Value.A * 0.5f) : normalColour.Value;
        UpdateCaret();
    }

    void UpdateCaret()
    {
        bool isVisible = IsFocused && (Clock.RealTime - caretChangeTime) % (2 * BlinkSeconds) < BlinkSeconds;
        if (caretWidget.OrNull() == null)
        {
            if (!isVisible || TextLabel is not { } parentLabel)
                return;
            caretWidget = new SceneObject("Caret", parentLabel.Transform).AddComponent<Well>();
            caretWidget.Size = new Vector2(1.5f, parentLabel.EffectiveFontSize * 1.1f);
            caretWidget.Color = Palette.HiVis;
            caretWidget.Depth = parentLabel.Depth + 1;
        }
        caretWidget!.Enabled = isVisible;
        if (isVisible && TextLabel is { } label)
            caretWidget.Transform.LocalPosition = new Vector3(GetCaretPosition(label), 0);
    }

    Vector2 GetCaretPosition(Label label)
    {
        var (pivot, position) = (label.Pivot.ToFraction(), label.GetPositionAfter(caret));
        return new Vector2(position.X - pivot.X * label.Width, (1 - pivot.Y) * label.Height - position.Y);
    }
}
