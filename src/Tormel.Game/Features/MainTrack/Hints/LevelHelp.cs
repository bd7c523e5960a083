using Tormel.Game.Blocks.Levels.Records;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack.Ending;

namespace Tormel.Game.Features.MainTrack.Hints;

/// <summary>What a player who is stuck gets for a short break.</summary>
static class LevelHelp
{
    /// <summary>Until the last block of a skipped level flies off.</summary>
    const float SkipSeconds = 0.6f;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Helps after the break, unless the level is over by then.</summary>
    /// <param name="place">Where the player asked, for the event log.</param>
    public static void Ask(Element button, string place, Action help, Action refused)
    {
        var level = LevelService.Scope;
        RewardOffer.Ask(
            button,
            new AdCallParameters("level", place),
            () =>
            {
                if (level == LevelService.Scope && !Game.isLevelComplete && !Game.isLevelFailed)
                    help();
                else
                    refused();
            },
            refused
        );
    }

    /// <summary>Goes on in this level with a mark on a block that can leave.</summary>
    public static void GiveHint()
    {
        if (!LevelRestart.IsPossible)
            return;
        Note(static data => data.Hint = true);
        Game.ReplaceLevelEndResult("hint");
        Game.ReplaceLevelHint(LevelService.CompletedLevels);
        Tracking.Instance.Track(
            "level_hint",
            ("level", LevelService.CurrentLevel + 1),
            ("shown_level", LevelService.CompletedLevels + 1),
            ("reused", $"{Game.isLevelReused}")
        );
        LevelService.StartCurrentLevel();
    }

    /// <summary>The level counts as won, whatever still holds its end back.</summary>
    public static void Skip()
    {
        Note(static data => data.Skipped = true);
        Game.ReplaceLevelEndResult("skip");
        Log.Info(
            $"Level {LevelService.CompletedLevels + 1} is skipped: {Game.currentLevelMetaData.Data}"
        );
        LetAllGo();
        LevelService.Win();
    }

    /// <summary>The blocks fly off one after another, those outside first. Nothing counts them.</summary>
    static void LetAllGo()
    {
        var center = Game.levelBounds.Value.Center;
        var left = BlockService
            .BlockGroup.Where(static block => block.hasView)
            .OrderByDescending(block => Vector3.Distance(block.orientation.Position, center))
            .ToArray();
        for (var i = 0; i < left.Length; i++)
            if (left[i].view.Value is BlockView view)
                LevelService.Scope.After(i * SkipSeconds / left.Length, view.FlyOff);
    }

    static void Note(Action<LevelMetaData> help)
    {
        var attempt = Game.currentLevelMetaData;
        help(attempt.Data);
        Game.ReplaceCurrentLevelMetaData(attempt.Level, attempt.Type, attempt.Data);
    }
}
