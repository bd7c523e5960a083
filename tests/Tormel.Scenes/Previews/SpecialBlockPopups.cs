/*
 * Shows popups and hints that belong to special blocks and tools. Those on a Host start with Open,
 * which sets up a UiStage and writes the data of level 110 into the game context without loading a
 * level. The two on a Player wait for a real level to settle and then use a tool or point at one.
 */
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.SpecialBlocks.PowerUps;
using Tormel.Game.Features.SpecialBlocks.TrappedCharacters;
using Tormel.Game.Features.Tutorials.Overlays;

namespace Tormel.Scenes.Previews;

/// <summary>What special blocks and tools show over the level.</summary>
static class SpecialBlockPopups
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("blocks popups/golden", host => OpenGold(host, blocks: 1)),
            new("blocks popups/two golden", host => OpenGold(host, blocks: 2)),
            new("blocks popups/friends", OpenFriends),
            new("blocks popups/hint", host =>
                Open(host)
                    .CreateGameCanvasView("PowerupHintView")
                    .AddPowerUpHint(Localization.KeyPowerUpBombHint)
            ),
            new("blocks popups/bomb to throw", 147, HoldBomb),
            new("blocks popups/first tool", 12, LearnBulb),
        ];

    static void OpenGold(Host host, int blocks)
    {
        var popup = Open(host).CreateGamePopup("GoldenBlockInteractiveCoinMultiplier");
        // The reward grows with the number of blocks: two blocks give 14 × 2 = 28 coins from 2
        // sources.
        popup.AddInteractiveCoinMultiplierCoinReward(14 * blocks);
        popup.AddCurrencyRewardSourceCount(blocks);
    }

    static void HoldBomb(Player player)
    {
        player.WaitForQuietLevel();
        PowerupService.Take(PowerupType.Bomb);
        player.Wait(1);
    }

    static void LearnBulb(Player player)
    {
        player.WaitForQuietLevel();
        // The button is looked up in the live game canvas, so the level has to be ready and must
        // offer a tool; otherwise the overlay would get null as its target.
        var bulb = CanvasView.RootOf(CanvasLayer.Game).GetInChildren<ToolButton>()!;
        OverlayTutorialService.Start("HighlightTutorialOverlay", (bulb, static () => { }));
    }

    static void OpenFriends(Host host)
    {
        var game = Open(host);
        // The unlock flags are read from the store, so they are written before the screen opens.
        host.Store.SetInt("TrappedCharacterUnlocked_bunny", 1);
        host.Store.SetInt("TrappedCharacterUnlocked_frog", 1);
        game.Open<TrappedCharactersScreenView>();
    }

    static GameContext Open(Host host)
    {
        // Made before UiStage, so the random services exist when its constructor initialises the
        // systems.
        RandomService.CreateRandomServices(4);
        var game = new UiStage(host).Contexts.game;
        game.ReplaceCompletedLevels(110);
        game.ReplaceLevelType("Normal");
        game.ReplaceCurrentLevel(110);
        // Repeats the number and type set above; the values have to stay in step.
        game.ReplaceCurrentLevelMetaData(110, "Normal", new());
        return game;
    }
}
