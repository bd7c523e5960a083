using Tormel.Game.Base.Analytics;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;
using Xunit;

namespace Tormel.Tests.Skins;

/// <summary>Skins that come by themselves, and what happens when a new one is there.</summary>
public sealed class SkinUnlockTests
{
    static GameContext World => PlayedGame.World;

    static GameEntity Skin(string id) => World.GetEntityWithSkinId(id)!;

    [Theory]
    [InlineData(11, false)]
    [InlineData(12, true)]
    public void Won_levels_bring_skins(int won, bool isThere)
    {
        using var played = new PlayedGame(PlayedGame.At(won));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(isThere, Skin("Neon").isSkinUnlocked);
        Assert.False(Skin("Retro").isSkinUnlocked);
    }

    [Fact]
    public void Who_suddenly_plays_by_night_reads_why()
    {
        using var played = new PlayedGame(PlayedGame.At(11));
        played.Player.WaitForQuietLevel();
        played.Player.ClearLevel();
        Assert.True(played.Player.Press("Continue"));
        Assert.True(played.Player.WaitFor(() => played.Player.FindText("New: Neon") != null, 10));
    }

    [Fact]
    public void A_new_skin_is_put_on_at_once_or_after_its_delay()
    {
        using var played = new PlayedGame();
        Assert.True(played.Player.WaitForLevel());
        SkinService.Unlock(Skin("Wooden"));
        played.Step(3);
        Assert.True(SkinService.IsSelected(Skin("Wooden")));
        Skin("Puffy").AddSkinAutoSelectDelay(0.8f);
        SkinService.Unlock(Skin("Puffy"));
        played.Player.Wait(0.6);
        Assert.False(SkinService.IsSelected(Skin("Puffy")));
        played.Player.Wait(0.4);
        Assert.True(SkinService.IsSelected(Skin("Puffy")));
        Assert.Equal(
            ["skin_unlocked", "skin_selected", "skin_unlocked", "skin_selected"],
            EventLog
                .Instance.Events.Select(static told => told.Name)
                .Where(static name => name is "skin_unlocked" or "skin_selected")
        );
    }

    [Fact]
    public void Where_new_skins_are_not_put_on_they_wait_to_be_looked_at()
    {
        using var played = new PlayedGame(remoteValues: """{"Skin_AutoEquipSkins": "false"}""");
        Assert.True(played.Player.WaitForLevel());
        SkinService.Unlock(Skin("Wooden"));
        played.Step(3);
        Assert.True(SkinService.IsSelected(Skin("Classic")));
        Assert.NotNull(World.GetEntityWithUnseenThemes(SkinType.Blocks));
        Assert.Null(World.GetEntityWithUnseenThemes(SkinType.Trails));
        Skin("Wooden").isSkinSeen = true;
        played.Step(3);
        Assert.Null(World.GetEntityWithUnseenThemes(SkinType.Blocks));
    }
}
