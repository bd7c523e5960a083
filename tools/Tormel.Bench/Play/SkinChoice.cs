/*
 * Times the choice of each skin together with the game step that follows it, on piles of 250 and
 * 1,000 blocks, and prints the slowest block skin and the slowest trail beside the best plain step
 * of the same pile.
 */
using Tormel.Game;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Bench.Play;

/// <summary>How long it takes until a pile wears the skin that was just chosen.</summary>
sealed class SkinChoice : ISection
{
    public string Name => "Choosing a skin";

    public string Floor => "a step in which nothing changes";

    public string Rest => "all blocks are built anew, with their trails";

    public void Run(Report report)
    {
        using var game = new PiledGame();
        foreach (var count in new[] { 250, 1000 })
        {
            game.Pile(count);
            var floor = Report.BestOf(game.Step);
            foreach (var type in new[] { SkinType.Blocks, SkinType.Trails })
            {
                // Each skin is timed once per pile size, so a cost that arises only at its first
                // use stays in the figure.
                var slowest = Configs
                    .TormelSkins.GetSkins()
                    .Where(skin => skin.Type == type)
                    .Max(skin => Report.TimeOf(() => Choose(game, skin)));
                report.Figure($"{type}, the slowest, {count} blocks", slowest, "µs", floor);
            }
        }
    }

    static void Choose(PiledGame game, SkinData skin)
    {
        // Selecting alone would leave out what the next step does in answer to it.
        SkinService.Select(
            Contexts.sharedInstance.game.GetEntityWithSkinId(skin.Id)!,
            SkinSelectionMethod.Manual
        );
        game.Step();
    }
}
