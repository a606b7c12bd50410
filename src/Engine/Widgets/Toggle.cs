namespace Morvane.Engine;

/// <summary>On or off, changed by a click. It makes its object touchable.</summary>
public sealed class Toggle : Component
{
    static readonly ActiveList<Toggle> active = new();

    bool isOn;

    /// <summary>Shown while it is on.</summary>
    public SceneObject? Mark;

    /// <summary>Toggles with the same number belong together: of the active ones one is on. 0 stands alone.</summary>
    public int Group;

    /// <summary>Told after each change.</summary>
    public Notice? Change;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            if (!IsCreated)
                return;                             // a template or a copy sets it, nobody is there to hear
            Mark.OrNull()?.SetActive(value);
            if (value && Group != 0)
                for (int i = 0; i < active.Count; i++)
                    if (active[i] != this && active[i].Group == Group)
                        active[i].IsOn = false;
            Changed?.Invoke(value);
            Change?.Send(this);
        }
    }

    public event Action<bool>? Changed;

    protected internal override void OnCreated()
    {
        SceneObject.GetOrAddComponent<TouchArea>();
        Mark.OrNull()?.SetActive(isOn);
    }

    protected internal override void OnEnabled() => active.Join(this);

    protected internal override void OnDisabled() => active.Leave(this);

    [Message]
    void OnClick()
    {
        // One of a group is only turned off by turning on another.
        if (IsActive && (!isOn || Group == 0))
            IsOn = !isOn;
    }
}
