using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Choosing;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.Modes;
using Tormel.Game.Features.Modes.Offers;
using Tormel.Game.Features.Progression.Goals;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.SpecialBlocks.ColorReactions;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;
using Tormel.Game.Features.SpecialBlocks.PowerUps;

namespace Tormel.Tests.Scenes.Meetings;

/// <summary>Something that opens by itself in a level, is at work in it, ends it or leads out of it.</summary>
/// <param name="Sign">The view in which the player meets it; none where there is nothing to see.</param>
/// <param name="Begin">Lets it happen in this step; false when it can't. Without it, it is due with the level.</param>
sealed record Happening(string Name, string? Sign = null, Func<PlayedGame, bool>? Begin = null)
{
    /// <summary>With fewer blocks there is no hunt.</summary>
    const int Hunted = 16;

    public static readonly Happening[] All =
    [
        new("daily reward", "DailyRewardsPopup")
        {
            Prepare = static store =>
            {
                store.SetInt("Tormel DailyReward.StreakBonusClaimed0", 0);
                store.SetString(
                    "Corvane.Session.LastSession",
                    $"{Meeting.Start.AddDays(-2).Ticks}"
                );
            },
        },
        new("lesson", "MissileTutorialOverlay")
        {
            Tuning = ("TormelPowerUpMissile_MinLevel", Meeting.Level + 1),
            IsOfLevel = true,
        },
        new("rule", "MovesOnMainTrackTutorial") { Prepare = Forget(MovesSaves.TutorialShown.Key) },
        new("league", "LeaderboardIntroPopupView") { Prepare = Forget(Meeting.LeagueSeen) },
        new("season", "BattlePassIntroPopup") { Prepare = Forget(Meeting.SeasonSeen) },
        new("island", "BrisquellOfferPopup") { Prepare = Forget("BQLOfferPopupSeen") },
        new("invitation", "GameModeOfferPopup")
        {
            Tuning = ("PvpMode_PvpModeUnlockLevel", Meeting.Level + 1),
        },
        new("new day", "DailyRewardsPopup", ComeBackTomorrow) { NeedsHand = false, Pays = true },
        new("rank", "NormalLevelUpPopupView", static _ =>
        {
            World.ReplaceCurrentUserLevelBarProgress(0.999f);
            return Click();
        }) { Pays = true },
        new("gold", "GoldenBlockPopup", static _ =>
        {
            GoldenBlockService.SpawnGoldenBlock();
            return Click(static block => block.isGoldenBlock);
        }) { Pays = true },
        new("door", "GameModeOfferPopup", static _ =>
        {
            new GameModeBlocksCheats().SpawnGameModeBlock();
            return Click(static block => block.isGameModeBlock);
        }) { IsOfLevel = true },
        new("paint", "PaintballsSurfacingScreen", static _ => Click())
        {
            Prepare = static store =>
            {
                store.Delete("Paintballs.Introduced");
                store.SetInt("Game.Currency.paintballs", 9);
            },
        },
        new("hunt", "ScavengerHuntIntroPopup", static _ => Click() && PlayedGame.Left > Hunted)
        {
            IsOfLevel = true,
        },
        new("gift box", "GiftBoxPopup")
        {
            Arrange = static () => World.isGiftBoxForceEnabled = true,
        },
        new("goal", Begin: static _ => Click())
        {
            Prepare = static store =>
            {
                store.SetInt("Game.Goals.0.Type", (int)GoalType.RemoveBlocks);
                store.SetString("Game.Goals.0.Start", """{"BlocksRemoved":0}""");
                store.SetString("Game.Goals.0.End", """{"BlocksRemoved":50}""");
                store.SetString("Game.Goals.0.State", """{"BlocksRemoved":49}""");
            },
        },
        new("film", "TutorialPopupView")
        {
            Prepare = Forget("COLORREACTIONBLOCKS_TUTORIAL_SEEN"),
            Arrange = static () =>
                ((IList<ColorReactionLevelData>)Configs.ColorReactionBlocks.ColorReactionLevelData)[
                    0
                ] = new(Meeting.Level + 1, [new(0, 0, 2)]),
            IsOfLevel = true,
        },
        new("drill", Begin: static _ => Use(PowerupType.DrillV2))
        {
            Blocks = 4,
            Pays = true,
            Unsaved = 2,
        },
        new("missiles", Begin: static _ => Use(PowerupType.Missile)) { Blocks = 4 },
        new("last move", Begin: static _ =>
        {
            World.ReplaceChallengeRemainingMoves(1);
            return Click(static block => block.orientation.Position.X > 0);
        }),
        new("last block", Begin: static _ => Click())
        {
            Blocks = 1,
            EndsLevel = true,
            Pays = true,
        },
        new("new attempt", Begin: static _ =>
        {
            LevelService.EndAttempt(AttemptEnd.BegunAnew);
            LevelService.StartAgain();
            return true;
        }) { EndsLevel = true },
        new("challenge", Begin: static _ =>
        {
            World.Open<ChallengesScreen>();
            ChallengeStart.Play(0, ChallengeCategory.Normal);
            return true;
        }) { EndsLevel = true },
        new("endless", Begin: static _ => Go("endless")) { EndsLevel = true },
        new("builder", Begin: static _ => Go("builder")),
    ];

    /// <summary>Leaves it open in the saved game.</summary>
    public Action<MemoryStore>? Prepare { get; init; }

    /// <summary>Changes what the level is made of.</summary>
    public Action? Arrange { get; init; }

    /// <summary>The remote value that brings it on this level.</summary>
    public (string Key, int Value)? Tuning { get; init; }

    /// <summary>Blocks that the level has left.</summary>
    public int Blocks { get; init; } = Meeting.MostBlocks;

    /// <summary>It is forgotten with its level.</summary>
    public bool IsOfLevel { get; init; }
    public bool EndsLevel { get; init; }

    /// <summary>It brings coins, or the end of the level that does.</summary>
    public bool Pays { get; init; }

    /// <summary>Seconds in which a power cut undoes it, with all that came after it.</summary>
    public double Unsaved { get; init; }

    /// <summary>The player does it: not two such things in one step.</summary>
    public bool NeedsHand { get; init; } = Begin != null;

    static GameContext World => PlayedGame.World;

    public override string ToString() => Name;

    public static Happening Named(string name) => Array.Find(All, one => one.Name == name)!;

    static Action<MemoryStore> Forget(string key) => store => store.Delete(key);

    static bool ComeBackTomorrow(PlayedGame played)
    {
        played.Game.Pause();
        played.Game.Host.Clock.SetUtcNow(played.Game.Host.Clock.UtcNow.AddDays(1));
        played.Game.Resume();
        return true;
    }

    static bool Click(Func<GameEntity, bool>? isWanted = null)
    {
        var block = BlockService.BlockGroup.FirstOrDefault(isWanted ?? BlockService.CanLeave);
        block?.isClickedBlock = true;
        return block != null;
    }

    /// <summary>On the first block of the row.</summary>
    static bool Use(PowerupType tool)
    {
        PowerupService.Take(tool);
        return Click(static block => block.orientation.Position == default);
    }

    static bool Go(string where)
    {
        ModeStarts.All[where]();
        return true;
    }
}
