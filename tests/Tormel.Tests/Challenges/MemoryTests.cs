using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Memory;
using Tormel.Game.Features.Skins.Collection;
using Xunit;
using static Tormel.Tests.Challenges.ChallengePlay;

namespace Tormel.Tests.Challenges;

public sealed class MemoryTests
{
    const int Memory = ChallengeCategory.Memory;

    static GameContext World => PlayedGame.World;

    /// <summary>The numbers that are to be remembered now.</summary>
    static IEnumerable<int> Numbers =>
        World
            .GetGroup(GameMatcher.MemoryStep)
            .Select(static block => block.memoryStep.Value)
            .Where(static step => step > 0)
            .Order();

    [Fact]
    public void Numbers_hide_after_the_first_tap_and_a_new_sequence_follows_the_last()
    {
        using var played = Start();
        played.Begin(0, Memory);
        Assert.Equal([1, 2, 3], Numbers);
        Assert.False(World.isMemoryOrderHidden);
        for (var tap = 1; tap <= 6; tap++)
        {
            ClickNextNumber();
            played.Step(4);
            Assert.Equal(tap % 3 != 0, World.isMemoryOrderHidden);
            Assert.Equal(tap / 3 * 3, MemoryService.ClearedMemorySteps);
        }
        Assert.Equal(7, World.nextMemoryStep.Value + MemoryService.ClearedMemorySteps);
    }

    [Fact]
    public void A_wrong_block_loses_and_another_chance_brings_new_numbers()
    {
        using var played = Start();
        var player = played.Player;
        var scene = played.Game.Host.Scene;
        Wear("Rocket02");
        played.Step(2);
        var (sky, light) = (scene.Sky, scene.Light);
        Assert.Equal("space", sky);
        played.Begin(0, Memory);
        // Neither the skin's surroundings nor its mist, also when another one is put on meanwhile.
        Assert.Equal(("memory", 0), (scene.Sky, scene.Light.FogDensity));
        Wear("Underwater");
        played.Step(2);
        Assert.Equal(("memory", 0), (scene.Sky, scene.Light.FogDensity));
        Wear("Rocket02");
        var blocks = PlayedGame.Left;
        ClickNextNumber();
        played.Step(4);
        var wrong = World
            .GetGroup(GameMatcher.MemoryStep)
            .First(static block => block.memoryStep.Value == 3);
        wrong.isClickedBlock = true;
        played.Step(3);
        Assert.True(World.isLevelFailed && wrong.isWrongMemoryGuess);

        Assert.True(player.Press("Another chance", 10));
        Assert.True(player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        Assert.Equal([1, 2, 3], Numbers);
        Assert.Equal((blocks - 2, false), (PlayedGame.Left, World.isMemoryOrderHidden));

        World.isLevelFailed = true;
        Assert.True(player.WaitFor(static () => ModalService.Instance.HasAnyModalUi));
        player.Wait(1);
        player.GoOn();
        Assert.True(player.WaitFor(static () => LevelService.IsMainTrack));
        played.Step(2);
        Assert.Equal((sky, light.FogDensity), (scene.Sky, scene.Light.FogDensity));
        Assert.False(World.hasNextMemoryStep);
    }

    static void Wear(string id) =>
        SkinService.Select(World.GetEntityWithSkinId(id)!, SkinSelectionMethod.Manual);
}
