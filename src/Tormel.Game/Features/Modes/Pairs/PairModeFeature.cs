using Tormel.Game.Features.Modes.Offers;

namespace Tormel.Game.Features.Modes.Pairs;

/// <summary>Two blocks that belong together leave together.</summary>
sealed class PairModeFeature : Feature
{
    static readonly Saved<int> lastLevel = new("PAIR_MODE_LAST_PLAYED_AT_LEVEL_KEY", 0);

    public PairModeFeature(Contexts contexts)
    {
        var (game, gameMode) = (contexts.game, contexts.gameMode);
        var mode = new PairMode(contexts);
        Add(mode);
        Add(new OfferEveryFewLevels(mode.ModeId, lastLevel, OfferedOn));
        Add(
            game.On(GameMatcher.AllFadeInComplete.Added(), mode.While<GameEntity>(mode.BeginBombs))
        );
        Add(
            gameMode.On(
                GameModeMatcher.GameModeCompletedTutorialStep.Added(),
                mode.While<GameModeEntity>(mode.FollowTutorial)
            )
        );
    }

    static (int Start, int Interval)? OfferedOn() =>
        Configs.PairMode is { PairModeIsActive: true } config
            ? (config.PairModeStartLevel, config.PairModeLevelFrequency)
            : null;
}
