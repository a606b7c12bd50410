using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A line of text that the player can edit after clicking it. Its label is on the object or
/// below it. It makes its object touchable.
/// </summary>
public sealed class InputField : Component
{
    const float FirstRepeat = 0.4f, Repeat = 0.04f, Blink = 0.5f;

    static readonly PerRun<InputField?> lastFocused = new(() => null);

    string text = "";
    int caret;
    float nextRepeat, focusedSince;
    Well? caretWidget;
    Color? normal;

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
                Show();
        }
    } = "";

    /// <summary>Maximum number of characters; 0 for no limit.</summary>
    public int MaxLength;

    /// <summary>Whether only digits are accepted.</summary>
    public bool DigitsOnly;

    /// <summary>Sent when the player presses Enter.</summary>
    public Notice? Submit;

    /// <summary>Sent after each change.</summary>
    public Notice? Change;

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
            Show();
            Changed?.Invoke(text);
            Change?.Send(this);
        }
    }

    /// <summary>Whether the player is typing, so that letters are text and not commands.</summary>
    internal static bool IsWriting => lastFocused.Value.OrNull() is { IsFocused: true };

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
            (caret, focusedSince) = (text.Length, Clock.RealTime);
            Show();
        }
    }

    public event Action<string>? Changed;

    Label? Shown => Label.OrNull() ?? (Label = GetComponentInChildren<Label>(includeInactive: true));

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<TouchArea>();

    protected internal override void OnEnabled() => Show();

    protected internal override void OnDisabled() => IsFocused = false;

    [Message]
    void OnPress(bool on)
    {
        if (on && IsActive)
            IsFocused = true;
    }

    protected internal override void OnFrame()
    {
        if (!IsFocused)
            return;
        if (Input.WasPressed(PointerButton.Left) && Touching.Pressed != SceneObject || Input.WasPressed(Key.Escape))
        {
            IsFocused = false;
            return;
        }
        if (Input.Typed.Length > 0)
            Insert(Input.Typed);
        if (IsPressedOrRepeated(Key.Backspace) && caret > 0)
            Remove(--caret);
        if (IsPressedOrRepeated(Key.Delete) && caret < text.Length)
            Remove(caret);
        int moved = IsPressedOrRepeated(Key.Left) ? caret - 1 : IsPressedOrRepeated(Key.Right) ? caret + 1
            : Input.WasPressed(Key.Home) ? 0 : Input.WasPressed(Key.End) ? text.Length : caret;
        if (moved != caret)
            (caret, focusedSince) = (Math.Clamp(moved, 0, text.Length), Clock.RealTime);
        ShowCaret();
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
            nextRepeat = Clock.RealTime + FirstRepeat;
            return true;
        }
        if (!Input.IsHeld(key) || Clock.RealTime < nextRepeat)
            return false;
        nextRepeat = Clock.RealTime + Repeat;
        return true;
    }

    void Insert(string typed)
    {
        foreach (char letter in typed)
        {
            if (char.IsControl(letter) || (DigitsOnly && !char.IsAsciiDigit(letter)) || (MaxLength > 0 && text.Length >= MaxLength))
                continue;
            caret++;
            Text = text.Insert(caret - 1, letter.ToString());
        }
    }

    void Remove(int index) => Text = text.Remove(index, 1);

    void Show()
    {
        if (Shown is not { } label)
            return;
        normal ??= label.Color;
        bool isEmpty = text.Length == 0 && !IsFocused;
        label.Plain = true;
        label.Text = isEmpty ? Placeholder : text;
        label.Color = isEmpty ? normal.Value.WithAlpha(normal.Value.A * 0.5f) : normal.Value;
        ShowCaret();
    }

    void ShowCaret()
    {
        bool on = IsFocused && (Clock.RealTime - focusedSince) % (2 * Blink) < Blink;
        if (caretWidget.OrNull() == null)
        {
            if (!on || Shown is not { } holder)
                return;
            caretWidget = new SceneObject("Caret", holder.Transform).AddComponent<Well>();
            caretWidget.Size = new Vector2(1.5f, holder.ShownFontSize * 1.1f);
            caretWidget.Color = Ink.HiVis;
            caretWidget.Depth = holder.Depth + 1;
        }
        caretWidget!.Enabled = on;
        if (on && Shown is { } label)
            caretWidget.Transform.LocalPosition = new Vector3(CaretPlace(label), 0);
    }

    Vector2 CaretPlace(Label label)
    {
        var (pivot, place) = (label.Pivot.ToFraction(), label.PlaceAfter(caret));
        return new Vector2(place.X - pivot.X * label.Width, (1 - pivot.Y) * label.Height - place.Y);
    }
}
