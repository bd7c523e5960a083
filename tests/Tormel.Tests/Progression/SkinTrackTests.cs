/*
 * Wins a nearly finished level with the skin progress set beforehand, and checks which prize the
 * track shows next, what is paid and what a crash leaves behind. Start writes progress and the
 * reached index into the store before the game is created from it, with three blocks left, so
 * clearing ends the level at once. The tests answer the popup through its buttons and read world,
 * wallet and saves after the next level has come.
 */
using System.Numerics;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Progress;
using Tormel.Game.Features.Skins.Saving;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>The prizes that come nearer with every win.</summary>
public sealed class SkinTrackTests
{
    const string Reached = "Tormel.ProgressionTrack.Index";

    static PlayedGame Start(int progress, int reached, int level = 30) =>
        SmallLevel.At(level, store =>
        {
            store.SetInt(SkinSaves.Progress.Key, progress);
            store.SetInt(Reached, reached);
        });

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(6, 1, true)] // The last prize that was reached stays in sight.
    [InlineData(7, 1, false)]
    public void The_track_moves_along_with_the_player(int reached, int target, bool isSkin)
    {
        using var played = Start(40, reached);
        var row = SkinTrackRow.Build(reached, 40, 40);
        // TargetIndex counts within the four stops of the row, not along the whole track. After 6
        // or 7 prizes it is 1, because stop 0 still shows the prize reached last.
        Assert.Equal((target, isSkin), (row.TargetIndex, row.Target.Skin != null));
        Assert.Equal(4, row.Stops.Length);
    }

    [Fact]
    public void A_skin_is_offered_once_it_is_reached_and_waits_when_it_is_refused()
    {
        using var played = Start(95, 6);
        // Asked before the win, so that the same skin can be looked up after it was refused.
        var skin = SkinTrack.ChooseSkin()!;
        played.Clear<SkinTrackPopup>();
        Assert.Equal(100, SkinTrack.Row.Now);
        Assert.True(played.Player.Press("No, thanks"));
        Assert.NotNull(played.Player.FindText("Maybe next time"));
        Assert.True(played.Player.Press("Continue"));
        Assert.True(played.Player.WaitForLevel());
        // Refusing moves the track on all the same, from 6 to 7. The skin stays unlockable, but
        // the next choice is another one.
        Assert.Equal(7, PlayedGame.World.progressionTrackTargetIndex.Value);
        var entity = PlayedGame.World.GetEntityWithSkinId(skin.Id)!;
        Assert.True(entity is { isSkinUnlockable: true, isSkinUnlocked: false });
        Assert.NotEqual(skin.Id, SkinTrack.ChooseSkin()!.Id);
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_short_break_wins_the_skin()
    {
        using var played = Start(95, 2);
        var skin = SkinTrack.ChooseSkin()!;
        played.Clear<SkinTrackPopup>();
        var name = Tormel.Game.Base.Texts.Localization.Current[skin.LocalizedName];
        Assert.True(played.Player.Press($"Get {name}"));
        Assert.True(played.Player.Press("Continue"));
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        Assert.Contains(skin.Id, SkinService.GetUnlockedSkinsSave());
    }

    [Fact]
    public void A_short_break_multiplies_the_coins_of_a_prize()
    {
        using var played = Start(95, 0);
        played.Clear<SkinTrackPopup>();
        // Set inside the wait, so the place that ended the wait is the one tapped.
        Vector2? more = null;
        Assert.True(
            played.Player.WaitFor(() =>
                (more = played.Player.FindBiggestButton(static button => button.IsFirstChoice))
                != null
            )
        );
        played.Player.Tap(more!.Value);
        Assert.True(played.Player.WaitForLevel());
        // A plain prize is 15 to 25 coins and a break makes it 2 to 5 times as much, so 30 to 125
        // will do.
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 2 * 15, 5 * 25);
    }

    /// <summary>In whatever step the game ends, the prize is the player's once and the way begins anew.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(20)]
    [InlineData(150)]
    [InlineData(260)]
    public void A_power_cut_neither_takes_nor_doubles_a_prize(int steps)
    {
        using var played = Start(99, 0);
        played.ClearUntil(0);
        played.Step(steps);
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        // Still 30 means the crash came before the win was kept, so the level is won again.
        // Otherwise the prize must have come with the saved win. Both ways lead to one prize.
        if (PlayedGame.World.completedLevels.Value == 30)
        {
            played.Clear<SkinTrackPopup>();
            Assert.True(played.Player.Press("Continue"));
            Assert.True(played.Player.WaitForLevel());
        }
        Assert.Equal(1, PlayedGame.World.progressionTrackTargetIndex.Value);
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 15, 25);
        Assert.Equal(0, PlayedGame.World.skinProgress.Value);
    }
}
