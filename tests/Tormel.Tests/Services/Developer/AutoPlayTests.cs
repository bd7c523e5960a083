/*
 * Lets the auto play bot loose on a real level and watches the number of blocks left. The bot
 * works only while the game's time is stepped on, so each check follows a wait.
 */
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Main.Developer.AutoPlay;
using Xunit;

namespace Tormel.Tests.Services.Developer;

public sealed class AutoPlayTests
{
    [Fact]
    public void The_bot_stops_at_the_number_of_blocks_asked_for_and_waits_for_popups()
    {
        using var played = new PlayedGame(PlayedGame.At(completedLevels: 12));
        played.Player.WaitForLevel();
        var bot = new AutoPlayCheats { PlayUntilCount = 5 };
        Assert.True(PlayedGame.Left > 6);

        bot.StartAutoPlay();
        played.Player.Wait(0.2);
        var popup = PlayedGame.World.CreateGamePopup("PrivacyPopup");
        played.Step(2);
        // Counted after two steps, so that a move already under way isn't taken for one made
        // behind the popup.
        var left = PlayedGame.Left;
        played.Player.Wait(1);
        Assert.Equal(left, PlayedGame.Left);
        popup.isDestroyed = true;

        Assert.True(played.Player.WaitFor(() => !bot.AutoPlayIsRunning, 60));
        Assert.Equal(5, PlayedGame.Left);

        // With -1 there is no count to stop at, and the bot plays until the level is complete.
        bot.PlayUntilCount = -1;
        bot.StartAutoPlay();
        Assert.True(played.Player.WaitFor(static () => PlayedGame.World.isLevelComplete, 60));
    }
}
