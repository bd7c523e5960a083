using Tormel.Engine;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Main.Developer;
using Xunit;

namespace Tormel.Tests.BattlePass;

/// <summary>Seasons come and go for years without anybody changing a file.</summary>
public sealed class ThreeYearsTests
{
    /// <summary>Two thirds of half an hour go to the main track, the rest to whatever else there is.</summary>
    const double SecondsADay = 20 * 60;

    const double SecondsABlock = 1.2;

    static readonly (string Season, int Month, int Day, int EndMonth, int EndDay)[] table =
    [
        ("Valentine", 2, 1, 2, 21),
        ("Easter", 3, 15, 4, 20),
        ("Summer", 6, 1, 7, 10),
        ("August", 8, 1, 8, 31),
        ("Halloween", 10, 10, 11, 5),
        ("Xmas", 12, 1, 12, 31),
    ];

    static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    static string? SeasonOf(DateTime day) =>
        table
            .Where(one =>
                day >= new DateTime(day.Year, one.Month, one.Day)
                && day < new DateTime(day.Year, one.EndMonth, one.EndDay)
            )
            .Select(one => one.Season + day.Year)
            .SingleOrDefault();

    [Fact]
    public void One_season_is_on_whenever_the_table_says_so()
    {
        var day = new DateTime(2027, 1, 1, 12, 0, 0, DateTimeKind.Utc);
        using var played = new PlayedGame(PlayedGame.At(60), startsAt: day);
        Assert.True(played.Player.WaitFor(() => played.Game.IsReady, 30));
        var chance = new Random(3);
        for (; day.Year < 2030; day = day.AddDays(1))
        {
            Host.Current.Clock.SetUtcNow(day);
            PlayedGame.World.ReplaceCompletedLevels(PlayedGame.World.completedLevels.Value);
            played.Step(2);
            var active = Passes
                .GetAllBattlePasses()
                .Where(static pass => pass.isBattlePassActive)
                .ToArray();
            var expected = SeasonOf(Host.Current.Clock.Today);
            if (expected != null)
                Assert.Equal(expected, Assert.Single(active).battlePassId.Value);
            else
                // On the day after its end the last one may still have its last chance.
                Assert.All(active, static pass =>
                    Assert.True(
                        pass.isBattlePassLastChance,
                        $"The table above has no {pass.battlePassId.Value} on this day"
                    )
                );
            if (chance.Next(40) != 0)
                continue;
            // The power goes, and the player is somewhere else afterwards.
            played.StartsAt = day;
            played.Zone = TimeZoneInfo.CreateCustomTimeZone(
                "there",
                TimeSpan.FromHours(chance.Next(-11, 13)),
                "",
                ""
            );
            played.Crash();
            Assert.True(played.Player.WaitFor(() => played.Game.IsReady, 30));
        }
        Assert.Empty(played.Errors);
    }

    /// <summary>
    /// The shortest season, and one that brings nothing for won levels. The player wins the challenge of the day and takes no breaks.
    /// </summary>
    [Theory, Trait("Category", "Slow")]
    [InlineData("Valentine", 2, 2)]
    [InlineData("August", 8, 2)]
    public void Half_an_hour_a_day_is_enough(string season, int month, int day)
    {
        var now = new DateTime(2028, month, day, 18, 0, 0, DateTimeKind.Utc);
        using var played = new PlayedGame(PlayedGame.At(60), startsAt: now);
        Assert.True(played.Player.WaitForLevel());
        var pass = BattlePassService.Current!;
        Assert.Equal($"{season}2028", pass.battlePassId.Value);
        for (; !pass.IsFull; now = now.AddDays(1))
        {
            Host.Current.Clock.SetUtcNow(now);
            played.Step();
            Assert.True(
                pass is { isBattlePassActive: true, isBattlePassLastChance: false },
                $"{pass.battlePassLevel.Value} levels at the end"
            );
            PlayedGame.World.isDailyChallengeCompleted = true;
            played.Step();
            PlayedGame.World.isDailyChallengeCompleted = false;
            for (var seconds = 0.0; seconds < SecondsADay; )
                seconds += 4 + PlayLevel(played) * SecondsABlock;
        }
        Assert.Empty(played.Errors);
    }

    /// <returns>How many blocks it had.</returns>
    static int PlayLevel(PlayedGame played)
    {
        Assert.True(played.Player.WaitForLevel());
        var blocks = PlayedGame.Left;
        var level = PlayedGame.World.completedLevels.Value;
        for (var steps = 0; PlayedGame.World.completedLevels.Value == level; steps++)
        {
            Assert.True(steps < 30000, $"Level {level + 1} never ends: {AutoClosePopups.Top}");
            if (ModalService.Instance.HasAnyModalUi)
                played.Player.GoOn();
            else if (!PlayedGame.World.isLevelComplete)
                PlayedGame.ClickFreeBlock();
            played.Step(2);
        }
        return blocks;
    }
}
