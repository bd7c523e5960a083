/*
 * Puts the blocks on the configured cells to sleep and wakes them one after another. A sleeping
 * block carries a flag, a move blocker and a forced colour, which Restore sets and Wake takes
 * away. Two events wake it: a bump on the block itself, or another block that ends its move right
 * in front of it. React then saves and pushes the woken block on, and the end of that move is
 * again such an event, so a chain runs through component events and not through recursion.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.SpecialBlocks.ColorReactions;

/// <summary>
/// Sleeping blocks wake when another hits them. Each then pushes on itself, so one tap can wake a whole chain.
/// </summary>
sealed class ColorReactionFeature : PlacedRule<Vector3Int>
{
    /// <summary>
    /// Blocks drop out as soon as they wake, leave or are destroyed, so its count tells how many
    /// still sleep.
    /// </summary>
    readonly Group<GameEntity> asleep;

    public ColorReactionFeature(Contexts contexts)
        : base(contexts, "ColorReactionBlocks", order: 30, "COLOR_REACTION_LEFT_BLOCKS_")
    {
        asleep = Game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.ColorReactionBlock)
                .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed)
        );
        Add(Game.On(GameMatcher.Bump.Added(), WakeAll));
        Add(Game.On(GameMatcher.Move.Removed(), WakeAhead));
    }

    static IColorReactionBlocksConfig Config => Configs.ColorReactionBlocks;

    protected override bool IsOn => Config.Enabled && Level + 1 >= Config.UnlockLevel;

    protected override VideoTutorialData Film => Config.VideoTutorialData;

    protected override IEnumerable<Vector3Int> Items =>
        asleep.Select(static block => block.orientation.Position);

    protected override int CountOn(int layout) => Cells(layout).Length;

    protected override void Place(int count)
    {
        foreach (var cell in Cells(LevelService.CurrentLevel))
            Restore(cell);
    }

    /// <summary>
    /// A block is known by its cell, both here and in Items. A cell where no block is in play is
    /// skipped.
    /// </summary>
    protected override void Restore(Vector3Int item)
    {
        if (BlockService.FindInPlay(item) is not { } block)
            return;
        // The first sleeper raises the flag. The entity that carries it exists only from then on,
        // so it can be marked for clean-up only afterwards.
        if (!Game.isColorReactionLevelActive)
        {
            Game.isColorReactionLevelActive = true;
            Game.colorReactionLevelActiveEntity!.isCleanUpWithLevel = true;
        }
        block.isColorReactionBlock = true;
        // The rule itself is the key, so Wake takes away this blocker and leaves those of other
        // rules.
        block.moveBlockers.Add(this);
        block.ReplaceForcedColor(SleepingColor);
    }

    protected override void LetGo()
    {
        // Wake changes the group, so the loop runs over the entities taken from it beforehand.
        foreach (var block in asleep.GetEntities())
            Wake(block);
        Save();
    }

    Color SleepingColor =>
        Game.GetEntityWithSkinSelected(SkinType.Blocks) is { } selection
        && Config.LightColorSkinIdList.Contains(selection.skinSelected.Id)
            ? Config.LightColorReactionColor
            : Config.DarkColorReactionColor;

    /// <summary>
    /// Layouts count from 0 and the table from 1: layout 4 reads the entry for level 5. The first
    /// match wins, and a level without an entry has no sleepers.
    /// </summary>
    static Vector3Int[] Cells(int layout)
    {
        foreach (var level in Config.ColorReactionLevelData)
            if (level.Level == layout + 1)
                return level.ColorReactionBlockPositions;
        return [];
    }

    void WakeAll(List<GameEntity> hit)
    {
        foreach (var block in hit)
            if (block.isColorReactionBlock)
                React(block);
    }

    /// <summary>A block has slid up to another.</summary>
    void WakeAhead(List<GameEntity> stopped)
    {
        if (!Game.isColorReactionLevelActive)
            return;
        // A block can also stop because it left or was destroyed, so it must still be in play
        // before its way is looked at.
        foreach (var block in stopped)
            if (
                block is { isEnabled: true, isMovedOut: false, hasOrientation: true }
                && BlockService.TryGetFirstBlockingBlockEntity(block, out var next)
                && next.isColorReactionBlock
            )
                React(next);
    }

    void React(GameEntity block)
    {
        // Waking comes first, so that the save leaves this block out and the push finds it without
        // this rule's blocker.
        Wake(block);
        Save();
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Light);
        Sounds.Play(Sound.BlockBump, pitch: 1.2f);
        TriggerNextReaction(block);
    }

    void Wake(GameEntity block)
    {
        block.isColorReactionBlock = false;
        block.moveBlockers.Remove(this);
        if (block.hasForcedColor)
            block.RemoveForcedColor();
        if (asleep.Count == 0)
            Game.isColorReactionLevelActive = false;
    }

    /// <summary>It pushes on but never leaves by itself: that is for the player.</summary>
    static void TriggerNextReaction(GameEntity block)
    {
        // With room for 3 cells the block slides 3 and may wake what it meets there. With no room,
        // or with enough to leave the level, it only bumps.
        var direction = BlockService.GetWorldMoveDirection(block);
        var room = BlockService.GetMaximumMoveDistance(block, direction);
        if (room is < 1 or >= BlockService.MoveOutThreshold)
            block.ReplaceBump(direction);
        else
            BlockService.MoveBlockToDistance(block, direction, room);
    }
}
