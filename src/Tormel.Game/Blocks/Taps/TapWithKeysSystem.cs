using Tormel.Game.Levels.Camera;

namespace Tormel.Game.Blocks.Taps;

/// <summary>Without a mouse the block in the middle of the view is the one that is tapped.</summary>
sealed class TapWithKeysSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (
            LevelKeys.Tap
            && !BlockInteraction.IsDisabled(contexts)
            && BlockInteraction.FindBlock(contexts, PlayArea.Center) is { } block
        )
            block.isClickedBlock = true;
    }
}
