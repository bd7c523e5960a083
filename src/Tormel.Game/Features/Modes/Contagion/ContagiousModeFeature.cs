using Tormel.Game.Features.Modes.Offers;

namespace Tormel.Game.Features.Modes.Contagion;

/// <summary>Fire spreads from block to block until the last one is saved.</summary>
sealed class ContagiousModeFeature : Feature
{
    static readonly Saved<int> lastLevel = new("CONTAGIOUS_MODE_LAST_PLAYED_AT_LEVEL_KEY", 0);

    /// <summary>Who has just opened the game wants to go on with the level.</summary>
    int levelStarts;

    public ContagiousModeFeature(Contexts contexts)
    {
        var (game, gameMode) = (contexts.game, contexts.gameMode);
        var mode = new FireMode(contexts);
        Add(mode);
        Add(new OfferEveryFewLevels(mode.ModeId, lastLevel, OfferedOn));
        Add(game.On(GameMatcher.StartLevel.Added(), _ => levelStarts++));
        Add(
            gameMode.On(
                GameModeMatcher.GameModeCompletedTutorialStep.Added(),
                mode.While<GameModeEntity>(mode.FollowTutorial)
            )
        );
        Add(
            game.On(
                GameMatcher.MovedOut.Added(),
                GameMatcher.InvalidMove.Added(),
                mode.While<GameEntity>(mode.Answer)
            )
        );
    }

    (int Start, int Interval)? OfferedOn() =>
        levelStarts > 1 && Configs.ContagiousMode is { ContagiousModeActive: true } config
            ? (config.ContagiousModeStartLevel, config.ContagiousModeLevelFrequency)
            : null;
}
