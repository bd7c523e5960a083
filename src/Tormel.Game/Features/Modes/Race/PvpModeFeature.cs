using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Offers;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>Who clears most of the same pile?</summary>
sealed class PvpModeFeature : Feature
{
    static readonly Saved<int> lastLevel = new("PVP_MODE_LAST_OFFERED_AT_LEVEL_KEY", 0);

    public PvpModeFeature(Contexts contexts)
    {
        var game = contexts.game;
        var mode = new RaceMode(contexts);
        Add(mode);
        Add(
            new ModeEntry(mode.ModeId, Place.BotRace, "flag", OpensAt, () =>
                GameModeOffers.Offer(mode.ModeId)
            )
        );
        Add(new OfferEveryFewLevels(mode.ModeId, lastLevel, OfferedOn));
        Add(
            game.On(
                GameMatcher.PvpBlockMovedByParticipant.Added(),
                mode.While<GameEntity>(mode.Paint)
            )
        );
        Add(game.On(GameMatcher.MovedOut.Added(), mode.While<GameEntity>(mode.Score)));
        Add(
            game.On(
                GameMatcher.Move.Removed(),
                GameMatcher.Bump.Removed(),
                mode.While<GameEntity>(mode.Wash)
            )
        );
        Add(
            game.On(
                GameMatcher.AllFadeInComplete.Added(),
                mode.While<GameEntity>(mode.BeginCountDown)
            )
        );
        Add(
            game.On(
                GameMatcher.LevelCompleteBlocker.Removed(),
                mode.While<GameEntity>(mode.EndAfterLeague)
            )
        );
    }

    static int? OpensAt() =>
        Configs.PvpMode.PvpModeEnabled ? Configs.PvpMode.PvpModeUnlockLevel : null;

    static (int Start, int Interval)? OfferedOn() =>
        OpensAt() is { } level ? (level - 1, Configs.PvpMode.PvpModeOfferFrequency) : null;
}
