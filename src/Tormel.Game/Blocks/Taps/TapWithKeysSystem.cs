using Tormel.Game.Levels.Camera;

namespace Tormel.Game.Blocks.Taps;

/// <summary>
/// Without a mouse the block in the middle of the view is the one that is tapped, unless something lies over it.
/// </summary>
sealed class TapWithKeysSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (
            LevelKeys.Tap
            && !BlockInteraction.IsDisabled(contexts)
            && Host.Current.Interface.Find(PlayArea.Center) == null
            && BlockInteraction.FindBlock(contexts, PlayArea.Center) is { } block
        )
            block.isClickedBlock = true;
    }
}
