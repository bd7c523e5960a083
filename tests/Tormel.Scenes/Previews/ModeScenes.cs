using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Modes;
using Tormel.Game.Ui.Modals;

namespace Tormel.Scenes.Previews;

/// <summary>Each mode as it begins, and after a few good taps.</summary>
static class ModeScenes
{
    const int Level = 200;

    static readonly (string Name, int Taps)[] modes =
    [
        ("letters", 5),
        ("colours", 5),
        ("pairs", 3),
        ("match", 5),
        ("fire", 12),
        ("race", 9),
    ];

    [Shown]
    public static IEnumerable<Preview> List =>
        modes.SelectMany(static mode =>
            new Preview[]
            {
                new($"modes/{mode.Name}-start", Level, player => Begin(player, mode.Name)),
                new(
                    $"modes/{mode.Name}-play",
                    Level,
                    player => Play(player, mode.Name, mode.Taps),
                    0.2
                ),
            }
        );

    static void Begin(Player player, string mode)
    {
        player.WaitForLevel();
        // Later levels show more, and what explains the first ones doesn't cover them.
        foreach (var id in Contexts.sharedInstance.gameMode.gameModesList.Value.Keys)
            Host.Current.Store.SetInt(id + "_CurrentLevel", 5);
        Host.Current.Store.SetInt("COLOR_MODE_LEVEL_INDEX", 5);
        ModeStarts.All[mode]();
        player.Wait(0.5);
        player.WaitForQuietLevel();
    }

    static void Play(Player player, string mode, int taps)
    {
        Begin(player, mode);
        var game = Contexts.sharedInstance.game;
        player.WaitFor(() => !game.isPvpModeStartCountDownActive);
        for (var i = 0; i < taps; i++)
        {
            if (FindNext(game, mode, i) is { } block)
                block.isClickedBlock = true;
            player.Wait(0.7);
        }
    }

    static GameEntity? FindNext(GameContext game, string mode, int tap) =>
        mode switch
        {
            "letters" => BlockService.BlockGroup.FirstOrDefault(block =>
                !block.isLetterBlockPressed
                && block.letterBlockLetter.Value
                    == game.letterBlocksCurrentWord.Word[game.letterBlocksCurrentWord.Progress]
            ),
            "pairs" => BlockService.BlockGroup.ElementAtOrDefault(tap),
            _ => BlockService.BlockGroup.FirstOrDefault(static block =>
                !block.isMatchBlockPicked && BlockService.CanLeave(block)
            ),
        };
}
