using Tormel.Game.SpecialBlocks.PowerUps;

namespace Tormel.Game.SpecialBlocks.Bombs;

/// <summary>The bomb that the player throws at the pile.</summary>
sealed class ThrownBombFeature : Feature
{
    public ThrownBombFeature(Contexts contexts)
    {
        Add(new AtStart(static () => PowerupService.Add(new ThrownBomb())));
        Add(new HoldBombSystem(contexts));
    }
}
