namespace Morvane.Engine;

/// <summary>A switch that a click turns on or off. It adds a <see cref="TouchArea"/> to its object.</summary>
public sealed class Toggle : Component
{
    static readonly ActiveList<Toggle> active = new();

    bool isOn;

    /// <summary>Shown while it is on.</summary>
    public SceneObject? Mark;

    /// <summary>Toggles with the same number form a group, in which at most one active toggle is on. 0 for no group.</summary>
    public int Group;

    /// <summary>Sent after each change.</summary>
    public MessageCall? Change;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            if (!IsCreated)
                return;                             // set by a template or a copy: there are no listeners yet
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

    protected internal override void OnEnabled() => active.Add(this);

    protected internal override void OnDisabled() => active.Remove(this);

    [Message]
    void OnClick()
    {
        // In a group, a toggle is only turned off by turning on another.
        if (IsActive && (!isOn || Group == 0))
            IsOn = !isOn;
    }
}
