using Morvane.Engine;

namespace LAdModule;

/// <summary>Who shows the clips.</summary>
public static class PlatManager
{
    static readonly PerRun<PlatGP> _impl = new(() => new PlatGP());

    public static PlatGP CurrentPlat => _impl.Value;
}
