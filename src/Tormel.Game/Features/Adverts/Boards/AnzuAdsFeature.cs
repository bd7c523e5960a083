/*
 * Registers the system that puts up a board after a level starts.
 */
namespace Tormel.Game.Features.Adverts.Boards;

/// <summary>Boards beside the level.</summary>
sealed class AnzuAdsFeature : Feature
{
    public AnzuAdsFeature(Contexts contexts) => Add(new SpawnAnzuAdOnLevelStartSystem(contexts));
}
