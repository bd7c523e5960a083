/*
 * Connects golden blocks to the events of the game. At the start Prepare registers the model and
 * fills the components that the service reads; each level start then chooses a frequency, and
 * blocks that leave are counted until GoldenBlockService turns another one golden. New golden
 * blocks get their glints here, and a tap on one goes to the collecting code.
 */
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

/// <summary>Now and then a block turns to gold. A tap collects it.</summary>
sealed class GoldenBlockFeature : Feature
{
    public GoldenBlockFeature(Contexts contexts)
    {
        var game = contexts.game;
        Add(new AtStart(() => Prepare(game)));
        Add(
            game.On(GameMatcher.StartLevel.Added(), static _ =>
                GoldenBlockService.ChooseFrequency()
            )
        );
        Add(
            game.On(GameMatcher.MovedOut.Added(), static left =>
                GoldenBlockService.Count(left.Count)
            )
        );
        TapRules.Add(30, block => Collect(contexts, block));
        Add(game.On(GameMatcher.GoldenBlock.Added(), Shine));
        Add(new DestroyGoldenBlocksSystem(contexts));
    }

    static void Prepare(GameContext game)
    {
        SpecialModels.Add(BlockType.GoldenBlock1x1, GoldenBlockService.GetGoldenBlockModel);
        game.ReplaceGoldenBlockCurrentModel(Configs.GoldenBlock.GoldenBlockDefaultModel);
        // Count reads the frequency without asking whether it is there, so it must have a value
        // before any block leaves.
        game.ReplaceGoldenBlockCurrentFrequency(
            Configs.GoldenBlock.NumberOfMovedBlocksToSpawnGoldenBlock
        );
        LevelService.AttemptOver += how =>
        {
            // Other endings keep the count, which is saved, so progress towards the next golden
            // block isn't lost.
            if (how is AttemptEnd.Won or AttemptEnd.Lost)
                game.ReplaceInteractiveCoinMultiplierRemovedBlocksCounter(0);
        };
    }

    static void Shine(List<GameEntity> blocks)
    {
        // By the time this runs a block may have turned plain again or may have no view to hang
        // the glints on.
        foreach (var block in blocks)
            if (block is { isGoldenBlock: true, hasView: true })
                BlockAttachment.Create<GlintsView>(block);
    }

    static bool Collect(Contexts contexts, GameEntity block)
    {
        // A block that has been collected but still waits for its popup to close must not pay
        // twice.
        if (block is not { isGoldenBlock: true, isMovedOut: false })
            return false;
        BlockService.HandleGoldenBlockCollect(contexts, block);
        return true;
    }
}
