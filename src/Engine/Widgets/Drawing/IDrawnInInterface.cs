namespace Morvane.Engine;

/// <summary>
/// A scene component that is drawn among the widgets if it is below a <see cref="UiRoot"/>. Its order serves as depth.
/// </summary>
interface IDrawnInInterface
{
    int Order { get; }
}
