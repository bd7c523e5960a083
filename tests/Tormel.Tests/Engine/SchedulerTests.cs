using Tormel.Engine;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Tests.Engine;

public class SchedulerTests
{
    [Fact]
    public void A_second_call_in_a_slot_replaces_the_first_and_none_outlives_its_scope()
    {
        using var host = new Host(new() { Store = null!, ContentFolder = "." });
        var heard = new List<string>();
        var level = host.Scope.Child("level");
        level.After(0.5, () => heard.Add("first"), slot: "end");
        level.After(1.0, () => heard.Add("second"), slot: "end");
        level.After(3.0, () => heard.Add("too late"));

        host.Run(0.9);
        Assert.Empty(heard);
        host.Run(0.2);
        Assert.Equal(["second"], heard);
        level.End();
        host.Run(5);
        Assert.Equal(["second"], heard);
        Assert.Equal(0, host.Scheduler.Count);
    }
}
