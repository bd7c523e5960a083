/*
 * Ties one GameModeBlocks object to what drives it: blocks moving out, taps, the removal of the
 * offer popup and the start of a mode. Requests from GameModeOffers arrive as entities, and Open
 * turns each into a popup with the same mode and break flag.
 */
using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Features.Modes.Offers;

/// <summary>Offers of modes: the popup, and blocks of the main track that open it.</summary>
sealed class GameModeBlocksFeature : Feature
{
    public GameModeBlocksFeature(Contexts contexts)
    {
        var game = contexts.game;
        // All handlers must share this object, since the opener and the flag for a tapped door
        // live in it.
        var blocks = new GameModeBlocks(contexts);
        Add(blocks);
        Add(game.On(GameMatcher.ShowGameModeOfferPopup.Added(), requests => Open(game, requests)));
        Add(game.On(GameMatcher.MovedOut.Added(), blocks.Count));
        TapRules.Add(30, blocks.Press);
        Add(game.On(GameMatcher.GameModeOfferPopup.Removed(), blocks.Decline));
        Add(contexts.gameMode.On(GameModeMatcher.ActiveMode.Added(), blocks.NotePlayed));
    }

    static void Open(GameContext game, List<GameEntity> requests)
    {
        foreach (var request in requests)
        {
            var (mode, needsBreak) = (
                request.showGameModeOfferPopup.GameModeConfig,
                request.showGameModeOfferPopup.RequireRvToPlay
            );
            game.Open<GameModeOfferPopup>().AddGameModeOfferPopup(mode, needsBreak);
        }
    }
}
