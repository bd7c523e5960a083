/*
 * Gives developers a way to start the mode, jump to a level and spell the present word by
 * simulated taps. CompleteWord only sets timers; TapNext picks a block for each and marks it as
 * clicked.
 */
using Tormel.Game.Base.Developer;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Levels;

namespace Tormel.Game.Features.Modes.LetterBlocks;

public sealed class LetterBlocksCheats : ICorvaneDebugOption
{
    const string Mode = "LetterBlocks";
    const float SecondsPerLetter = 0.2f;

    public int LevelToStart
    {
        get => LevelJump.From(Mode);
        set => LevelJump.To(Mode, value);
    }

    public void StartLetterBlocksMode() => GameModeManagementService.StartMode(Mode);

    /// <summary>Taps the letters that the present word still needs.</summary>
    public void CompleteWord()
    {
        if (!GameModeManagementService.IsActive(Mode))
            return;
        var current = Contexts.sharedInstance.game.letterBlocksCurrentWord;
        // Three missing letters give taps at 0.6, 0.4 and 0.2 seconds. The order of setting them
        // doesn't matter, as each tap looks up its own letter.
        for (var left = current.Word.Length - current.Progress; left > 0; left--)
            LevelService.Scope.After(left * SecondsPerLetter, TapNext);
    }

    static void TapNext()
    {
        // Read afresh, since Progress changes between taps.
        var current = Contexts.sharedInstance.game.letterBlocksCurrentWord;
        // Skipping pressed blocks lets a double letter find its second block.
        BlockService
            .BlockGroup.FirstOrDefault(block =>
                !block.isLetterBlockPressed
                && block.letterBlockLetter.Value == current.Word[current.Progress]
            )
            ?.isClickedBlock = true;
    }
}
