using System.Numerics;

namespace QProject;

/// <summary>A pop-up that waits for its turn.</summary>
public record struct ShotPopupInfo(ePopup value, Vector3 pos, int number);
