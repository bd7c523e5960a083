using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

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
        Add(game.On(GameMatcher.ClickedBlock.Added(), clicked => Collect(contexts, clicked)));
        Add(game.On(GameMatcher.GoldenBlock.Added(), Shine));
        Add(new DestroyGoldenBlocksSystem(contexts));
    }

    static void Prepare(GameContext game)
    {
        SpecialModels.Add(BlockType.GoldenBlock1x1, GoldenBlockService.GetGoldenBlockModel);
        game.ReplaceGoldenBlockCurrentModel(Configs.GoldenBlock.GoldenBlockDefaultModel);
        game.ReplaceGoldenBlockCurrentFrequency(
            Configs.GoldenBlock.NumberOfMovedBlocksToSpawnGoldenBlock
        );
        LevelService.AttemptOver += how =>
        {
            if (how is AttemptEnd.Won or AttemptEnd.Lost)
                game.ReplaceInteractiveCoinMultiplierRemovedBlocksCounter(0);
        };
    }

    static void Shine(List<GameEntity> blocks)
    {
        foreach (var block in blocks)
            if (block is { isGoldenBlock: true, hasView: true })
                BlockAttachment.Create<GlintsView>(block);
    }

    static void Collect(Contexts contexts, List<GameEntity> clicked)
    {
        if (contexts.game.hasPlaceablePowerUpRequest)
            return;
        foreach (var block in clicked)
            if (block is { isGoldenBlock: true, isMovedOut: false })
                BlockService.HandleGoldenBlockCollect(contexts, block);
    }
}
