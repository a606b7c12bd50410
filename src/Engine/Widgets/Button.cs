namespace Morvane.Engine;

public enum ButtonState { Normal, Hover, Pressed, Disabled }

/// <summary>
/// A clickable object. The widgets on it show whether it is hovered or pressed. While disabled it looks disabled and
/// does nothing. It adds a <see cref="TouchArea"/> to its object.
/// </summary>
public sealed class Button : Component
{
    const float HoverSeconds = 0.08f, PressSeconds = 0.06f, ReleaseSeconds = 0.12f;

    /// <summary>Seconds without a step of the mouse wheel after which the next step is a new click.</summary>
    const float WheelPauseSeconds = 0.2f;

    bool isHovered, isPressed;
    float lastNotchTime = float.MinValue;
    string normalSprite = "";

    /// <summary>Sent on a click.</summary>
    public MessageCall? Click;

    /// <summary>Shortcut key. It works only while the button could be clicked with the mouse.</summary>
    public Key Key;

    /// <summary>
    /// Whether the mouse wheel also clicks the button while the mouse is captured, when it cannot scroll anything. One turn
    /// of the wheel is one click, however many steps it has.
    /// </summary>
    public bool Wheel;

    /// <summary>
    /// Sprites to show while the button is hovered, pressed or disabled, by their names; empty keeps the normal one. They
    /// replace that of the sprite on the same object.
    /// </summary>
    public string HoverSprite = "", PressedSprite = "", DisabledSprite = "";

    /// <summary>Sound of a click. Null plays the default for the button's look, an empty text plays none.</summary>
    public string? Sound;

    public event Action? Clicked;

    public ButtonState State => !Enabled ? ButtonState.Disabled
        : isPressed ? ButtonState.Pressed : isHovered ? ButtonState.Hover : ButtonState.Normal;

    /// <summary>Progress of the transition to the hovered look, 0 to 1.</summary>
    internal float HoverProgress { get; private set; }

    /// <summary>Progress of the transition to the pressed look, 0 to 1.</summary>
    internal float PressProgress { get; private set; }

    protected internal override void OnCreated()
    {
        SceneObject.GetOrAddComponent<TouchArea>();
        normalSprite = GetComponent<Sprite>()?.SpriteName ?? "";
    }

    protected internal override void OnEnabled() => ShowState();

    protected internal override void OnDisabled()
    {
        (isHovered, isPressed, HoverProgress, PressProgress) = (false, false, 0, 0);
        ShowState();
    }

    protected internal override void OnFrame()
    {
        if (IsTriggered())
            ClickIfReachable();
        float hover = Approach(HoverProgress, isHovered, HoverSeconds, HoverSeconds);
        float press = Approach(PressProgress, isPressed, PressSeconds, ReleaseSeconds);
        if (hover == HoverProgress && press == PressProgress)
            return;
        (HoverProgress, PressProgress) = (hover, press);
        RepaintFaces();
    }

    /// <summary>Clicks the button, as its key does, if a pointer could click it now.</summary>
    public void ClickIfReachable()
    {
        if (IsReachable())
            PointerEvents.Click(SceneObject);
    }

    /// <summary>Whether the shortcut key or the mouse wheel triggers a click in this frame.</summary>
    bool IsTriggered() => (Key != Key.None && Input.WasPressed(Key))
        || (Wheel && Input.MouseCaptured && Input.Wheel != 0 && IsFirstNotch());

    /// <summary>Whether a step of the wheel starts a new turn. Also stores its time, to compare it with the next step.</summary>
    bool IsFirstNotch()
    {
        float pause = Clock.RealTime - lastNotchTime;
        lastNotchTime = Clock.RealTime;
        return pause > WheelPauseSeconds;
    }

    static float Approach(float fraction, bool isOn, float secondsOn, float secondsOff) =>
        isOn ? Math.Min(1, fraction + Clock.RealDelta / secondsOn) : Math.Max(0, fraction - Clock.RealDelta / secondsOff);

    /// <summary>Whether a click on its centre would reach it: it is visible, and nothing covers it.</summary>
    bool IsReachable()
    {
        WidgetList.Current.Refresh();
        return GetComponent<TouchArea>() is { } area && WidgetList.Current.IsReachable(area);
    }

    [Message]
    void OnHover(bool entered)
    {
        isHovered = entered;
        ShowState();
    }

    [Message]
    void OnPress(bool pressed)
    {
        isPressed = pressed;
        ShowState();
    }

    [Message]
    void OnClick()
    {
        if (!IsActive)
            return;
        if ((Sound ?? GetComponent<ButtonFace>()?.Sound ?? ButtonFace.DefaultSound) is { Length: > 0 } sound)
            Sounds.Play(sound, group: SoundGroup.Interface);
        Clicked?.Invoke();
        Click?.Send(this);
    }

    void ShowState()
    {
        RepaintFaces();
        if ((HoverSprite == "" && PressedSprite == "" && DisabledSprite == "") || GetComponent<Sprite>() is not { } sprite)
            return;
        string name = State switch
        {
            ButtonState.Hover => HoverSprite,
            ButtonState.Pressed => PressedSprite,
            ButtonState.Disabled => DisabledSprite,
            _ => "",
        };
        sprite.SpriteName = name != "" ? name : normalSprite;
    }

    void RepaintFaces()
    {
        if (SceneObject.WidgetNode is { } node)
            foreach (var widget in node.Widgets)
                if (widget is ButtonFace face)
                    face.OnButtonStateChanged();
    }
}
