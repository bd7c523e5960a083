/*
 * Builds sample scenes of the battle pass seasons in two ways. Scenes on a Host go through Begin,
 * which sets up the player's progress and creates an active pass by hand, and then open a screen
 * or popup for it. Scenes on a Player go through Play, which moves the clock to a day in a season
 * and takes the pass that the running game reports as current. Both ways work on the shared
 * contexts, so the helpers pass little more than the pass entity between them.
 */
using Tormel.Engine;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Features.BattlePass.Popups;
using Tormel.Game.Features.BattlePass.Rewards;
using Tormel.Game.Features.BattlePass.Season;
using Tormel.Game.Features.BattlePass.TokenBlocks;
using Tormel.Game.Features.Progression.Puzzles;
using Tormel.Game.Features.Skins.Progress;

namespace Tormel.Scenes.Previews;

/// <summary>The same screens in the clothes of each season.</summary>
static class SeasonPreviews
{
    /// <summary>
    /// InPlay is told its season twice: the name drives the two hand-built scenes, the date the two
    /// played ones. They have to agree, or a scene labelled Easter would show the pass of another
    /// season.
    /// </summary>
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            .. Each("Valentine", "Easter", "Summer", "August", "Halloween", "Xmas", "Progressive"),
            .. InPlay("Easter", new(2027, 3, 20)),
            .. InPlay("Summer", new(2027, 6, 10)),
            .. InPlay("Xmas", new(2027, 12, 10)),
            new("season/last chance", static host => Open<LastChancePopup>(host, "Summer")),
            new("season/over", static host =>
            {
                var pass = Begin(host, "Xmas");
                // Marks the sixth to the tenth reward as available before SeasonEnd.Note runs, so
                // that the flags are in place by then. The id is written out here and has to fit
                // the year that Begin uses.
                foreach (var reward in Passes.GetBattlePassRewards("Xmas2027").Skip(5).Take(5))
                    reward.isBattlePassRewardAvailable = true;
                SeasonEnd.Note(pass);
                Contexts.sharedInstance.game.Open<SeasonOverPopup>();
            }),
            new("season/skins", 60, OpenSkins),
            new("season/level won", 61, Win, 4),
        ];

    /// <summary>
    /// Sixteen frames 0.3 apart span 15 × 0.3 = 4.5 from the first to the last.
    /// </summary>
    [Shown]
    public static IEnumerable<Moment> Moments =>
        [
            new(
                "season/tokens counted",
                60,
                static player => ReceiveTokens(player, new(2027, 6, 10)),
                Frames: 16,
                Interval: 0.3
            ),
        ];

    /// <summary>From its first prize to the last, with its button, its block and its counter.</summary>
    static Preview[] InPlay(string season, DateTime day) =>
        [
            new($"season/{season} first prize", host => OpenScreen(host, season, 1, 12)),
            new($"season/{season} complete", host => OpenScreen(host, season, 12, 0)),
            new($"season/{season} in the pile", 60, player => Play(player, day)),
            new($"season/{season} tokens arrive", 60, player => ReceiveTokens(player, day), 1.1),
        ];

    /// <summary>
    /// Each name is both part of the label and the EventId that Begin searches for, so a misspelt
    /// one throws when its scene is opened, not when the list is made.
    /// </summary>
    static IEnumerable<Preview> Each(params string[] seasons) =>
        seasons.SelectMany(static season =>
            new Preview[]
            {
                new($"season/{season}", host => OpenScreen(host, season, 4, 14)),
                new($"season/{season} intro", host =>
                    BattlePassService.ShowIntroPopup(Begin(host, season))
                ),
                new($"season/{season} token", host => FindTokens(host, season), 5),
            }
        );

    /// <summary>A season has begun, and a block holds its token.</summary>
    static BattlePassEntity Play(Player player, DateTime day)
    {
        player.WaitForQuietLevel();
        Host.Current.Clock.SetUtcNow(day);
        var game = Contexts.sharedInstance.game;
        // Writes the same value back on purpose: the replacement counts as a change, so systems
        // that react to completed levels run again, now under the new date. The wait after it
        // gives them time before Current is read.
        game.ReplaceCompletedLevels(game.completedLevels.Value);
        player.Wait(0.1);
        // Needs a day on which a season is running; without a current pass the next line throws.
        var pass = BattlePassService.Current!;
        pass.ReplaceSpecialBlockRemainingMoves(0);
        player.Wait(1);
        return pass;
    }

    /// <summary>The season's own skin has its section while the season is on.</summary>
    static void OpenSkins(Player player)
    {
        Play(player, new(2027, 12, 10));
        player.Press("Skins");
        player.Wait(1);
        for (var i = 0; i < 5; i++)
            player.Drag(new(540, 700), new(0, 900));
    }

    static void ReceiveTokens(Player player, DateTime day)
    {
        var pass = Play(player, day);
        // Play comes first because the tokens are created for the config of the pass that it
        // returns.
        Passes.CreateTokensReceivedEntity(pass.battlePassConfig.Value, 44, "test", 0);
    }

    static void Win(Player player)
    {
        Play(player, new(2027, 10, 20));
        // Only requests the end of the level; the game then runs its own course, and the wait
        // below holds the scene until the skin popup is there.
        Contexts.sharedInstance.game.isLevelCompleteRequested = true;
        player.WaitFor(static () => ModalService.Instance.HasPopup<SkinTrackPopup>(), 10);
    }

    static void OpenScreen(Host host, string season, int level, int tokens)
    {
        var pass = Begin(host, season);
        pass.ReplaceBattlePassLevel(level);
        pass.ReplaceBattlePassTokenAmount(tokens);
        // The array is a copy of the query's result, so replacing components inside the loop can't
        // disturb the enumeration.
        foreach (var reward in Passes.GetBattlePassRewards(pass.battlePassId.Value).ToArray())
        {
            // Distance from the player's level. At level 4, rewards of level 4 and up are locked
            // and level 3 is claimable; level 2 is claimable unless it is on the free track, where
            // it counts as claimed, like all below it.
            var ahead = reward.battlePassRewardLevel.Value - level;
            var isFree = reward.battlePassType.Value == BattlePassTrackType.Free;
            reward.ReplaceBattlePassRewardState(
                ahead >= 0 ? RewardState.Locked
                : ahead == -1 || (ahead == -2 && !isFree) ? RewardState.Claimable
                : RewardState.Claimed
            );
        }
        // The tutorial points at the level 0 reward only for a player on level 1, which is the
        // "first prize" scene. First throws if the season has no such reward.
        Passes
            .GetBattlePassRewards(pass.battlePassId.Value)
            .First(static reward => reward.battlePassRewardLevel.Value == 0)
            .isBattlePassTutorialTarget = level == 1;
        BattlePassService.ShowMainScreen(pass, "open_button");
    }

    static void Open<T>(Host host, string season)
        where T : ModalStageView, new()
    {
        var pass = Begin(host, season);
        Contexts.sharedInstance.game.Open<T>().AddBattlePassBridge(pass);
    }

    static void FindTokens(Host host, string season)
    {
        var pass = Begin(host, season);
        var game = Contexts.sharedInstance.game;
        // The token count is set before the popup opens, while the coins, the source count and the
        // link to the pass go onto the popup's own entity and so have to follow it.
        game.ReplaceTokensForSpecialBlock(7);
        var popup = game.Open<TokenBlockPopup>();
        popup.ReplaceInteractiveCoinMultiplierCoinReward(34);
        popup.ReplaceCurrencyRewardSourceCount(3);
        popup.AddBattlePassBridge(pass);
    }

    static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    /// <summary>Twelve days before its end.</summary>
    static BattlePassEntity Begin(Host host, string season)
    {
        var game = LevelPopups.Open(host);
        game.ReplaceLevelType(LevelService.MainTrack);
        game.ReplaceLevelCount(300);
        var state = Contexts.sharedInstance.gameState;
        state.ReplaceHighestCompletedLevel(60);
        // Agrees with the highest completed level above: indices 0 to 59 are done, 60 and later
        // are open.
        foreach (var level in state.GetGroup(GameStateMatcher.LevelMetadata).GetEntities())
            level.isCompleted = level.levelMetadata.Index < 60;
        PuzzleService.Load();
        var config = Seasons.All.First(one => one.EventId == season).In(2027);
        var pass = Passes.CreateBattlePassEntity(config);
        pass.isBattlePassActive = true;
        pass.isBattlePassScreenSeen = true;
        BattlePassService.GiveBooster(pass);
        // 12 × 24 + 4 = 292 hours, or 1,051,200 seconds. The four spare hours keep the remaining
        // time above twelve full days even if it runs down a little.
        pass.ReplaceBattlePassCountdown(TimeSpan.FromHours(12 * 24 + 4).TotalSeconds);
        return pass;
    }
}
