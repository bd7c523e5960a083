using Tormel.Engine.Input;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Taps;

/// <summary>
/// Many people click twice out of habit. The second half only counts where it helps: it meets the same block again, or the
/// one behind it, which nobody could see yet.
/// </summary>
static class DoubleClick
{
    static double lastAt = double.NegativeInfinity;
    static Vector2 lastPlace;

    static DoubleClick() => Statics.OnReset(static () => lastAt = double.NegativeInfinity);

    /// <param name="place">Where the player pointed; keys stay where an arrow has led them.</param>
    public static bool Counts(GameContext game, GameEntity block, Vector2 place)
    {
        var now = Host.Current.Clock.UnscaledTime;
        var isSecondHalf =
            now - lastAt < Pointer.DoubleClickSeconds
            && Vector2.Distance(place, lastPlace) < Pointer.Steady;
        if (isSecondHalf && !Helps(game, block))
            return false;
        (lastAt, lastPlace) = (now, place);
        return true;
    }

    /// <summary>Blocks that are answers (a letter, a number, one of a pair) can be wrong ones.</summary>
    static bool Helps(GameContext game, GameEntity block) =>
        !block.hasCustomMoveFunction && !game.hasNextMemoryStep && BlockService.IsWorthATap(block);
}
