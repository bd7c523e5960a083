namespace Tormel.Game.Features.Skins.Reports;

/// <summary>Tells of every new skin. Those that come out of the saved game aren't new.</summary>
sealed class TrackSkinUnlockedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.SkinUnlocked.Added())
{
    protected override bool Filter(GameEntity entity) =>
        entity is { isSkinUnlocked: true, isSkinInitializing: false, hasSkinId: true };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var skin in entities)
            Tracking.Instance.TrackSkinUnlocked(
                skin.skinType.Value,
                skin.skinId.Value,
                LevelService.CompletedLevels
            );
    }
}
