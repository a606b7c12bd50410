using Morvane.Engine;

namespace LAdModule;

/// <summary>Provides the class that shows the videos.</summary>
public static class PlatManager
{
    static readonly PerRun<PlatGP> _impl = new(() => new PlatGP());

    public static PlatGP CurrentPlat => _impl.Value;
}
