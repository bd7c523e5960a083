using Tormel.Engine;
using Tormel.Game.Base.Loading;
using Xunit;

namespace Tormel.Tests.App;

public class PerformanceServiceTests
{
    [Fact]
    public void What_the_start_took_can_be_copied_from_the_log_whole_or_in_pieces()
    {
        using var host = GameHost.Start();
        var log = new List<string>();
        void Note(LogLevel level, string line) => log.Add(line);
        Log.Written += Note;
        var service = new PerformanceService();
        try
        {
            service.StartWatch(typeof(string));
            Assert.True(service.StopWatch(typeof(string)) >= 0);
            for (var frame = 0; frame < 1000; frame++)
                service.SetFrame(frame * 7919 % 1000);
            service.EndLoading();
        }
        finally
        {
            Log.Written -= Note;
        }
        Assert.Equal(["Performance Service Start", "Performance Service End:"], log[..2]);
        Assert.Equal(service.Diagram, PerformanceService.Decompress(log[2]));
        Assert.Equal(log[2], string.Concat(log[3..]));
        Assert.All(log[3..^1], static line => Assert.Equal(1000, line.Length));
        Assert.True(log.Count > 4);
    }
}
