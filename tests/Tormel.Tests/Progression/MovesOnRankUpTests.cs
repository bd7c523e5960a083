using Tormel.Game.Base.Wallet;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>The variant in which ranks bring moves. It is off unless somebody switches it on.</summary>
public sealed class MovesOnRankUpTests
{
    const string On = """{"MovesOnRankUp_MovesOnRankUpEnabled":true}""";

    static int Moves => PlayedGame.World.challengeRemainingMoves.Value;

    [Fact]
    public void Moves_stay_with_the_level_and_grow_with_the_rank()
    {
        using var played = new PlayedGame(PlayedGame.At(30), On);
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(30, Moves);
        PlayedGame.World.ReplaceChallengeRemainingMoves(18);
        played.Step(2);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(18, Moves);
        PlayedGame.World.ReplaceCurrentUserLevelBarProgress(0.999f);
        PlayedGame.ClickFreeBlock();
        played.Step(3);
        Assert.Equal(18 - 1 + 20, Moves);
    }

    [Fact]
    public void A_rank_that_was_begun_ends_with_the_level()
    {
        using var played = SmallLevel.At(30, remoteValues: On);
        played.ClearUntil(1);
        PlayedGame.World.ReplaceCurrentUserLevelBarProgress(0.4f);
        PlayedGame.ClickFreeBlock();
        Assert.True(played.Player.WaitFor(static () => PlayedGame.World.isLevelComplete));
        played.Step(2);
        Assert.Equal(
            (1, 0),
            (
                PlayedGame.World.userLevelBar.Value,
                PlayedGame.World.currentUserLevelBarProgress.Value
            )
        );
        Assert.True(CurrencyService.GetGoldCurrencyBalance() >= 20);
    }
}
