/*
 * Checks the use of sounds on three levels. Two tests compare the Sound enum and the tuning with
 * each other and with the source text. One plays a level into a loudness meter, and the rest play
 * modes and challenges into a recorder and compare clip names, which include the note. Begin sets
 * up a game in a mode and swaps in a new recorder, and Hear then performs taps and returns what
 * they added to it.
 */
using Tormel.Game;
using Tormel.Game.Base.Audio;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Scenes.Modes;
using Tormel.Tests.Challenges;
using Xunit;

namespace Tormel.Tests.Services.Audio;

/// <summary>Who plays which sound, and what a player hears when something was right or wrong.</summary>
public sealed class SoundUseTests
{
    static GameContext World => PlayedGame.World;

    /// <summary>
    /// Replaced by Begin for each game, so that list positions and voice numbers start afresh. Hear
    /// reads this field, so Begin has to come first when a test plays several games.
    /// </summary>
    RecordedSound ear = new();

    /// <summary>By code, or by a tuning value that is a sound.</summary>
    [Fact]
    public void Each_sound_is_played_by_somebody()
    {
        // Collects the names of properties that hold a sound, nullable ones included. A sound then
        // counts as used if the sources mention it as Sound.X, or if the tuning assigns it to one
        // of these names, as in "GainAudio": "X".
        var values = typeof(Configs)
            .Assembly.GetTypes()
            .SelectMany(static type => type.GetProperties())
            .Where(static property =>
                property.PropertyType is var type
                && (type == typeof(Sound) || type == typeof(Sound?))
            )
            .Select(static property => property.Name)
            .ToHashSet();
        Assert.DoesNotContain(Enum.GetNames<Sound>().Except([nameof(Sound.None)]), name =>
            !SourceWords.Has($"Sound.{name}")
            && !values.Any(value => SourceWords.Has($"\"{value}\": \"{name}\""))
        );
    }

    /// <summary>Whatever can have a sound of its own in the tuning has one.</summary>
    [Fact]
    public void Nothing_that_should_be_heard_is_silent()
    {
        using var host = GameHost.Start();
        // Only the static tuning records typed as interfaces are walked, and in them only plain
        // Sound properties. A nullable one may stay empty, so it is left out.
        var records = typeof(Configs)
            .GetProperties()
            .Where(static property => property.PropertyType.IsInterface)
            .Select(static property =>
                (property.Name, property.PropertyType, Value: property.GetValue(null))
            )
            .SelectMany(static record =>
                record
                    .PropertyType.GetProperties()
                    .Where(static property => property.PropertyType == typeof(Sound))
                    .Select(property =>
                        (
                            Name: $"{record.Name}.{property.Name}",
                            Sound: property.GetValue(record.Value)
                        )
                    )
            )
            .ToList();
        // The check after this one would pass on an empty list, so a search that finds nothing
        // must fail here.
        Assert.NotEmpty(records);
        Assert.DoesNotContain(records, static record => record.Sound is Sound.None);
        Assert.DoesNotContain(Configs.Brisquell.Currencies, static purse =>
            purse.GainAudio == Sound.None || purse.SpendAudio == Sound.None
        );
        // Only things that can be deleted need a sound for it.
        Assert.DoesNotContain(Configs.BrisquellBoardObject.BoardObjects, static thing =>
            thing is { CanDelete: true, DeletionAudio: Sound.None }
        );
    }

    /// <summary>Taps, melting ice and showers of coins make way for it.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(61)]
    public void The_loudest_moment_of_a_level_is_its_win(int won)
    {
        var meter = new LoudnessMeter();
        using var game = new PlayedGame(
            PlayedGame.At(won),
            content: GameHost.Content,
            sound: meter
        );
        // The meter is the game's sound card, but it mixes and measures only when Hear is called.
        // Hooking it to each update keeps its step count level with the game's.
        game.Game.Host.Updated += meter.Hear;
        var player = game.Player;
        player.WaitForLevel();
        player.TapHeldBlock();
        // The header has no increment. A turn is counted only when no block could be tapped and no
        // note closed, so the limit applies to turns of the pile and not to taps.
        for (var turn = 1; !World.isLevelCompleteRequested && turn < 100; )
            if (player.TapFreeBlock())
                player.Wait(0.25);
            else if (!player.CloseNote())
                player.TurnPile(turn++);
        // The win must sound in full, and the meter needs steps after it: it looks for the loudest
        // stretch of 24 steps, 0.4 seconds at 60 steps a second.
        player.Wait(6);
        // Equality with a single name also demands that no other sound was started close to that
        // moment.
        Assert.Equal(["LevelComplete"], meter.LoudestSounds);
    }

    /// <summary>A mode judges taps itself, so it has to say how they sound.</summary>
    [Fact]
    public void Right_answers_climb_and_wrong_ones_knock()
    {
        // Two right answers climb from C5 to D5. The wrong one knocks and resets the climb, so the
        // next right one is back at C5.
        var letters = new LetterPlayer();
        using (var game = Begin(letters))
            Assert.Equal(
                ["BlockLeaves C5", "BlockLeaves D5", "BlockBump", "BlockLeaves C5"],
                Hear(game, letters.PlayWell, letters.PlayWell, letters.PlayBadly, letters.PlayWell)
            );

        // The second block completes a pair and has its own sound. The third opens a new pair,
        // starting at C5 again.
        var pairs = new PairPlayer();
        using (var game = Begin(pairs))
            Assert.Equal(
                ["BlockLeaves C5", "PairMatch C5", "BlockLeaves C5", "BlockBump"],
                Hear(game, pairs.PlayWell, pairs.PlayWell, pairs.PlayWell, PairPlayer.Mismatch)
            );

        var match = new MatchPlayer();
        // Here even a bad move sounds like a block leaving, with no knock.
        using (var game = Begin(match))
            Assert.Equal(["BlockLeaves C5"], Hear(game, match.PlayBadly));
    }

    [Fact]
    public void A_block_that_should_have_waited_knocks_though_it_leaves()
    {
        using var game = new PlayedGame(PlayedGame.At(30), sound: ear);
        game.Player.WaitForLevel();
        game.Begin(0, ChallengeCategory.Memory);
        // The first tap takes the number that is due. The second picks a free block whose step is
        // not the next one, so it can leave and yet must knock.
        Assert.Equal(
            ["BlockLeaves C5", "BlockBump"],
            Hear(
                game,
                static () => ChallengePlay.ClickNextNumber(),
                () =>
                    game.Player.TapFreeBlock(static block =>
                        block.memoryStep.Value != World.nextMemoryStep.Value
                    )
            )
        );
    }

    /// <summary>All race on one pile, so the knocks of others would pass for the player's own.</summary>
    [Fact]
    public void Rivals_are_heard_from_afar()
    {
        using var game = Begin(new RacePlayer());
        // Rivals are listened for only once the race timer runs.
        game.Player.WaitFor(static () => Contexts.sharedInstance.gameMode.isPvpModeTimerActive, 20);
        Assert.True(game.Player.WaitFor(() => ear.Played.Contains("BlockBump"), 60));
        // The list counts from 0 and voices from 1, hence the added 1.
        Assert.Equal(TormelSound.FromAfar, ear[ear.Played.IndexOf("BlockBump") + 1].Volume, 2);

        var heard = ear.Played.Count;
        // Stands in for the player's own wrong tap: a block that cannot leave, and that is not
        // already bumping, is marked as clicked.
        World
            .GetGroup(BlockService.BlockMatcher)
            .First(static block => !BlockService.CanLeave(block) && !block.hasBump)
            .isClickedBlock = true;
        // Sounds are numbered before the earlier ones are skipped, so the index still leads to the
        // right voice. Only a knock at full volume counts, because rivals may go on knocking more
        // quietly meanwhile.
        Assert.True(
            game.Player.WaitFor(
                () =>
                    ear
                        .Played.Index()
                        .Skip(heard)
                        .Any(sound =>
                            sound.Item == "BlockBump" && ear[sound.Index + 1].Volume == 1
                        ),
                2
            )
        );
    }

    PlayedGame Begin(ModePlayer player)
    {
        ear = new();
        var store = PlayedGame.At(200);
        // The mode player prepares the store before the game starts from it.
        player.Learn(store);
        var game = new PlayedGame(store, sound: ear);
        ModePlayer.WaitForLevel(game.Player);
        player.Begin(game.Player, 4);
        return game;
    }

    /// <summary>What some taps sound like, one after the other.</summary>
    string[] Hear(PlayedGame game, params Action[] taps)
    {
        // Lets sounds still due from the start arrive before the count is taken, so they are not
        // put down to the taps.
        game.Player.Wait(1);
        var before = ear.Played.Count;
        foreach (var tap in taps)
        {
            tap();
            // Gives each tap time to be judged and heard before the next, which keeps the result
            // in the order of the taps.
            game.Player.Wait(0.7);
        }
        return [.. ear.Played.Skip(before)];
    }
}
