/*
 * Reports the selected skin of each type when it differs from the one reported last. Initialize
 * compares once at the start; later a track request or a selection that isn't manual sets off the
 * same comparison. The last reported id is kept per type in a skinPreviousSelected component.
 */
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Reports;

/// <summary>
/// Tells which skins are in use. Somebody who tries on several in the skin screen is heard of once, when that closes.
/// </summary>
sealed class TrackSkinSelectedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.SkinChangedTrackRequest.Added(),
        GameMatcher.SkinSelected.Added()
    ),
        IInitializeSystem
{
    readonly GameContext game = contexts.game;
    readonly Group<GameEntity> choices = contexts.game.GetGroup(GameMatcher.SkinSelected);

    public void Initialize() => Report();

    protected override void Execute(List<GameEntity> entities)
    {
        // The request flag is tested first because a request entity need not carry skinSelected. A
        // batch of manual choices alone reports nothing and waits for a request.
        if (
            entities.Exists(static entity =>
                entity.isSkinChangedTrackRequest
                || entity.skinSelected.Method != SkinSelectionMethod.Manual
            )
        )
            Report();
        foreach (var entity in entities)
            if (entity.isSkinChangedTrackRequest)
                entity.isDestroyed = true;
    }

    void Report()
    {
        // Goes through the choices of all types, so manual ones still waiting are reported too.
        // Trying B and returning to A leaves the id equal to the last reported one, and nothing is
        // sent.
        foreach (var choice in choices.GetEntities())
        {
            var (type, id, method) = (
                choice.skinSelected.Type,
                choice.skinSelected.Id,
                choice.skinSelected.Method
            );
            var last = game.GetEntityWithSkinPreviousSelected(type);
            if (last?.skinPreviousSelected.Id == id)
                continue;
            (last ?? game.CreateEntity()).ReplaceSkinPreviousSelected(type, id);
            Tracking.Instance.TrackSkinSelected(type, id, LevelService.CompletedLevels, method);
        }
    }
}
