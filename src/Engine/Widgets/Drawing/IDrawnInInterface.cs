namespace Morvane.Engine;

/// <summary>Something of the scene that, below a <see cref="UiRoot"/>, is drawn among the widgets, at its order for a depth.</summary>
interface IDrawnInInterface
{
    int Order { get; }
}
