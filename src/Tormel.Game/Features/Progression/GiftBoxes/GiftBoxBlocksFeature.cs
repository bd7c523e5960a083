using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>Gift boxes that hide among the blocks of a level.</summary>
sealed class GiftBoxBlocksFeature : Feature
{
    readonly Contexts contexts;

    public GiftBoxBlocksFeature(Contexts contexts)
    {
        this.contexts = contexts;
        Add(new HideGiftBoxSystem(this));
        var endless = new EndlessGiftBoxes(contexts);
        Add(contexts.game.On(GameMatcher.EndlessLayerCreated.Added(), _ => endless.Hide()));
        Add(
            contexts.game.On(GameMatcher.EndlessClearedLayers.Added(), _ =>
                endless.CollectLeftBehind()
            )
        );
    }

    void Hide()
    {
        var game = contexts.game;
        if (
            GiftBoxService.GetGiftBoxes(game).Count == 0
            && GiftBoxService.IsGiftBoxLevel(contexts)
            && RoomInPile.Find(game) is { } cell
        )
            GiftBoxService.CreateGiftBox(game, cell);
    }

    /// <summary>As soon as the camera has framed the new level.</summary>
    sealed class HideGiftBoxSystem(GiftBoxBlocksFeature feature)
        : ReactiveSystem<GameEntity>(feature.contexts.game, GameMatcher.CameraReset.Removed())
    {
        protected override bool Filter(GameEntity entity) => true;

        protected override void Execute(List<GameEntity> entities) => feature.Hide();
    }
}
