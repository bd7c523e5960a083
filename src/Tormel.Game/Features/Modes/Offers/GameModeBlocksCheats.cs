/*
 * Debug commands that bring invitations without the usual count and level checks: one turns a
 * block into a door, the others ask for a mode's offer directly, with no break needed.
 */
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.Modes.Offers;

/// <summary>Invitations to all modes.</summary>
public sealed class GameModeBlocksCheats : ICorvaneDebugOption
{
    /// <summary>
    /// This object needs no Initialize of its own, as Spawn reads the last index from the shared
    /// context, where it must already be set.
    /// </summary>
    public void SpawnGameModeBlock() => new GameModeBlocks(Contexts.sharedInstance).Spawn();

    public void OfferLetterBlocksMode() => GameModeOffers.Offer("LetterBlocks");

    public void OfferMatchMode() => GameModeOffers.Offer("MatchBlocks");

    public void OfferPairMode() => GameModeOffers.Offer("PairMode");

    public void OfferFireMode() => GameModeOffers.Offer("Contagious");

    public void OfferColorMode() => GameModeOffers.Offer("ColoredBlocks");

    public void OfferPvpMode() => GameModeOffers.Offer("PvpMode");
}
