using System.Numerics;

namespace Morvane.Engine;

/// <summary>A progress bar that the player sets by clicking or dragging. It adds a <see cref="TouchArea"/> to its object.</summary>
public sealed class Slider : ProgressBar
{
    /// <summary>With more than one, the value snaps to this many evenly spaced positions.</summary>
    public int Steps;

    private protected override float Constrain(float requested)
    {
        float value = base.Constrain(requested);
        return Steps > 1 ? MathF.Round(value * (Steps - 1)) / (Steps - 1) : value;
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        SceneObject.GetOrAddComponent<TouchArea>();
        if (Thumb.OrNull()?.GetComponent<TouchArea>() is { } thumb)
            thumb.Dragged += OnDrag;
    }

    [Message]
    void OnPress(bool pressed)
    {
        if (pressed)
            MoveToPointer();
    }

    [Message]
    void OnDrag(Vector2 delta) => MoveToPointer();

    void MoveToPointer()
    {
        var (left, width) = Track;
        if (IsActive && width > 0 && WidgetList.ToLocalSpace(Transform, Input.Pointer) is { } position)
            Value = (position.X - left) / width;
    }
}
