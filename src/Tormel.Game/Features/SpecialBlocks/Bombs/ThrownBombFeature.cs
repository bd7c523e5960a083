/*
 * Registers the bomb tool at the start, runs the system that handles the hold, and has the same
 * tool count a throw whenever ThrowData is added.
 */
using Tormel.Game.Features.SpecialBlocks.PowerUps;

namespace Tormel.Game.Features.SpecialBlocks.Bombs;

/// <summary>The bomb that the player throws at the pile.</summary>
sealed class ThrownBombFeature : Feature
{
    public ThrownBombFeature(Contexts contexts)
    {
        var tool = new ThrownBomb();
        Add(new AtStart(() => PowerupService.Add(tool)));
        Add(new HoldBombSystem(contexts));
        Add(contexts.game.On(GameMatcher.ThrowData.Added(), _ => tool.CountThrow()));
    }
}
