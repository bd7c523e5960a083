/*
 * Shows skin effects in the running game: Wear selects the skin on a quiet level, then plays the
 * action that sets the effect off.
 */
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Scenes.Previews;

/// <summary>Trails, taps and win effects, each where it plays.</summary>
static class EffectMoments
{
    /// <summary>
    /// Trails and taps need one free block; win effects need a cleared level, so they start at
    /// level 2.
    /// </summary>
    [Shown]
    public static IReadOnlyList<Moment> List { get; } =
    [
        .. new[] { "Rainbow", "Flame", "PalmLeaves" }.Select(static id => new Moment(
            $"effects/{id}",
            12,
            player => Wear(player, id, static player => player.TapFreeBlock()),
            Frames: 12,
            Interval: 0.034,
            Closeness: 1.5f
        )),
        new("effects/Paw", 12, static player =>
            Wear(player, "Paw", static player => player.TapFreeBlock())
        ),
        .. new[] { "WinPaws", "WinLasers" }.Select(static id => new Moment(
            $"effects/{id}",
            2,
            player => Wear(player, id, static player => player.ClearLevel()),
            Frames: 18,
            Interval: 0.15
        )),
    ];

    /// <summary>
    /// The id must belong to an existing skin. It is selected before the action, so the effect is
    /// already worn when the block goes.
    /// </summary>
    static void Wear(Player player, string id, Action<Player> play)
    {
        player.WaitForQuietLevel();
        SkinService.Select(
            Contexts.sharedInstance.game.GetEntityWithSkinId(id)!,
            SkinSelectionMethod.Manual
        );
        play(player);
    }
}
