/*
 * Builds the error that TopologySort throws when it reaches an item still on its current path.
 */
namespace Tormel.Game.Base.Loading;

/// <summary>Steps of the start-up wait for each other in a circle.</summary>
public sealed class RecursiveDependencyException(string message) : Exception(message)
{
    internal static RecursiveDependencyException Of<T>(T item, IEnumerable<T> path)
        where T : notnull
    {
        // A stack lists its newest entry first: if A needs B and B needs A, the path reads B, then
        // A, and the closing A gets the mark.
        var stack = path.Select(
            (step, depth) =>
                $"\n{new string(' ', depth)} ↳ {step}{(step.Equals(item) ? " <<<" : "")}"
        );
        return new(
            $"Dependency Recursion found: {item} \n\nStack:\n{item} <<< {string.Concat(stack)}"
        );
    }
}
