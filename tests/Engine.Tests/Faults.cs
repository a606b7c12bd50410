global using static Morvane.Tests.Faults;
using Xunit;

namespace Morvane.Tests;

static class Faults
{
    /// <summary>Fails with all faults at once, a line each. <see cref="Assert.Empty"/> cuts off what it prints.</summary>
    public static void Sound(IEnumerable<string> faults)
    {
        string all = string.Join('\n', faults);
        Assert.True(all == "", all);
    }
}
