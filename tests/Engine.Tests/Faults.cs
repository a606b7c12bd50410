global using static Morvane.Tests.Faults;
using Xunit;

namespace Morvane.Tests;

static class Faults
{
    /// <summary>Fails with all faults at once, one per line, because <see cref="Assert.Empty"/> truncates its output.</summary>
    public static void AssertNoFaults(IEnumerable<string> faults)
    {
        string all = string.Join('\n', faults);
        Assert.True(all == "", all);
    }
}
