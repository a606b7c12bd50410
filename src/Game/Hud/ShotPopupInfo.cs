using System.Numerics;

namespace QProject;

/// <summary>A pop-up in the queue.</summary>
public record struct ShotPopupInfo(ePopup value, Vector3 pos, int number);
