using Xunit;

namespace Tormel.Desktop.Tests;

public sealed class WindowFactTests : IDisposable
{
    const string Display = "DISPLAY";

    readonly Dictionary<string, string?> before = new[]
    {
        Display,
        WindowFactAttribute.OwnDisplay,
    }.ToDictionary(name => name, Environment.GetEnvironmentVariable);

    [Fact]
    public void No_window_opens_on_the_desktop_of_whoever_runs_the_tests()
    {
        Environment.SetEnvironmentVariable(Display, ":0");
        Environment.SetEnvironmentVariable(WindowFactAttribute.OwnDisplay, null);

        Assert.NotNull(new WindowFactAttribute().Skip);
    }

    public void Dispose()
    {
        foreach (var (name, value) in before)
            Environment.SetEnvironmentVariable(name, value);
    }
}
