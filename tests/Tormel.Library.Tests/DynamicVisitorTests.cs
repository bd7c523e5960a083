/*
 * Checks how a dynamic visitor picks the function for an object: by its exact type first, else the
 * earliest registered type that it fits.
 */
using Tormel.Library.Collections;
using Xunit;

namespace Tormel.Library.Tests;

public class DynamicVisitorTests
{
    [Fact]
    public void The_exact_kind_comes_first_then_the_first_registered_one_that_fits()
    {
        var visitor = new FuncDynamicVisitor<object, int, string>();
        visitor.Add<object>((_, _) => "anything");
        visitor.Add<Exception>((_, _) => "error");
        visitor.Add<ArgumentException>((_, number) => $"argument {number}");
        Assert.Equal("argument 7", Ask(new ArgumentException()));
        // Exception would be nearer, but object was registered before it.
        Assert.Equal("anything", Ask(new InvalidOperationException()));
        visitor.Add<object>((_, _) => "replaced");
        Assert.Equal("replaced", Ask("text"));
        // Null finds no function, not even the one for object.
        Assert.False(visitor.TryExecute(null, 0, out _));
        Assert.False(new ActionDynamicVisitor<object, int>().TryExecute("text", 0));

        string? Ask(object thing) => visitor.TryExecute(thing, 7, out var answer) ? answer : null;
    }
}
