using Morvane.Engine;

namespace QProject;

/// <summary>Makes a gun glow golden. The glow rises and falls once every three seconds.</summary>
public sealed class StandardShaderControl : Component
{
    const float Seconds = 3, Least = 0.5f, More = 2;

    static readonly Color gold = new(1, 0.88f, 0.35f);

    public Transform? meshGun;

    protected override void OnFrame()
    {
        float strength = Least + More * QUtil.easeInOutQuadPingPong(Clock.Time % Seconds / Seconds);
        meshGun.OrNull()?.GetComponent<Figure>()?.Glow = gold.WithAlpha(strength);
    }
}
