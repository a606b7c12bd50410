using Morvane.Engine;

namespace QProject;

public sealed partial class Eff_BulletTrail
{
    public void StopBulletTrail() => trail.OrNull()?.Stop();

    public void SetDefaultColor() => SetColor(DEFAULT_COLOR);
}
