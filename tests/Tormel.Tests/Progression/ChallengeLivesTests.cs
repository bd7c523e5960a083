using Tormel.Engine.Interface;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.Progression.ChallengeLives;
using Xunit;

namespace Tormel.Tests.Progression;

public sealed class ChallengeLivesTests : IDisposable
{
    readonly TempFolder content = GameHost.CopyTuning();

    /// <summary>Lives are off in the game; here they take half an hour each, and there are at most five.</summary>
    public ChallengeLivesTests()
    {
        content.Tune("challenge", static challenge =>
        {
            challenge["LivesEnabled"] = true;
            challenge["RechargeSeconds"] = 1800;
        });
    }

    public void Dispose() => content.Dispose();

    [Theory]
    [InlineData(75, 5, null)]
    [InlineData(50, 4, 1800)]
    [InlineData(5, 2, 300)]
    [InlineData(-600, 2, 600)] // The clock was set back.
    public void Lives_grow_back_while_the_player_is_away(int minutes, int lives, int? seconds)
    {
        var store = PlayedGame.At(8);
        using (var first = new PlayedGame(store, content: content.Path))
        {
            first.Player.WaitForLevel();
            LifeService.Add(2 - LifeService.Lives);
            PlayedGame.World.ReplaceLifeTimer(600);
            first.Game.Pause();
            first.Step();
            first.Game.Host.Clock.SetUtcNow(first.Game.Host.Clock.UtcNow.AddMinutes(minutes));
            first.Game.Resume();
            first.Step(2);
            Assert.Equal(lives, LifeService.Lives);
            Assert.Equal(seconds != null, PlayedGame.World.hasLifeTimer);
            if (seconds != null)
                Assert.Equal(seconds.Value, PlayedGame.World.lifeTimer.Value, 1f);
        }
    }

    [Fact]
    public void Without_a_life_no_challenge_begins()
    {
        using var played = new PlayedGame(PlayedGame.At(8), content: content.Path);
        played.Player.WaitForLevel();
        LifeService.Add(1);
        Assert.True(LifeService.TryUse());
        Assert.False(LifeService.TryUse());
        played.Restart();
        played.Player.WaitForLevel();
        Assert.Equal(0, LifeService.Lives);
    }

    /// <summary>Two presses in a hurry cost one life, and without any the store opens instead.</summary>
    [Fact]
    public void Another_try_costs_a_life()
    {
        using var played = new PlayedGame(PlayedGame.At(12), content: content.Path);
        var player = played.Player;
        player.WaitForLevel();
        LifeService.Add(1);
        var challenge = PlayedGame.World.GetEntityWithChallengeLevel(0, 0)!;
        var button = new Element("button");
        for (var press = 0; press < 2; press++)
            ChallengeStart.PlayAgain(button, challenge, "challenge_retry");
        Assert.Equal(0, LifeService.Lives);
        Assert.True(player.WaitFor(static () => ChallengesService.IsPlaying));
        player.Wait(1);
        ChallengeStart.PlayAgain(button, challenge, "challenge_retry");
        Assert.True(player.WaitFor(static () => ModalService.Instance.HasPopup<LifeStorePopup>()));
    }
}
